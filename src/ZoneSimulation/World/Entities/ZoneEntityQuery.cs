/*
 * Answers which entities exist, or match a stage, type or filter, by asking the logic classes that
 * own the records. The overloads of GetAll end in the one with a search rule and a stage, which
 * walks Sources in order and lets GetSource fetch each source whose flag is set. Results are lazy:
 * the records are read while the caller enumerates, not when GetAll is called. Exists takes
 * another path and asks the owning logic about the single id, without listing anything.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Finds entities in the records of many features.</summary>
public sealed class ZoneEntityQuery(IZoneLocator locator) : ZoneLogic(locator), IZoneEntityQuery
{
    /// <summary>
    /// The order decides which match GetFirst returns, for example an unveiled design object before
    /// a built one. A source that is missing here is not searched, even if its flag is set.
    /// </summary>
    private static readonly Include[] Sources =
    [
        Include.PrePlacedAndUnveiled,
        Include.PrePlacedAndHidden,
        Include.PlayerPlaced,
        Include.ResourceFactoryItems,
        Include.Orders,
        Include.PlayerCharacter,
    ];

    /// <summary>
    /// The cast keeps the number, so the bits of Has must stand for the same sources as those of
    /// Include.
    /// </summary>
    public IEnumerable<EntityId> GetAll(Has flags) => GetAll((Include)flags);

    public IEnumerable<EntityId> GetAll(Has flags, EntityId stageId) => GetAll((Include)flags, stageId);

    public IEnumerable<EntityId> GetAll(Has flags, Key zoneType) => GetAll((Include)flags, zoneType);

    public IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, Key zoneType) =>
        GetAll((Include)flags, stageId, zoneType);

    /// <summary>
    /// ZoneTypeLogic.Get throws for a valid id without a type, so the enumeration fails if a chosen
    /// source yields one. An invalid id counts as Key.None.
    /// </summary>
    public IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, ZoneArchetype archetype) =>
        GetAll(flags, stageId).Where(id => ZoneKeyLookUp.HasArchetypeType(Locator.ZoneTypeLogic.Get(id), archetype));

    public IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, Func<EntityId, bool>? filter) =>
        GetAll((Include)flags, stageId, filter);

    public IEnumerable<EntityId> GetAll(Include searchRule) => GetAll(searchRule, EntityId.Invalid);

    /// <summary>Returns all entities on a stage, or on all stages if the stage is invalid.</summary>
    public IEnumerable<EntityId> GetAll(Include searchRule, EntityId stageId)
    {
        foreach (var source in Sources)
        {
            if (!HasFlag(searchRule, source))
                continue;

            foreach (var entityId in GetSource(source, stageId))
                yield return entityId;
        }
    }

    public IEnumerable<EntityId> GetAll(Include searchRule, Key zoneType) => GetAll(searchRule, EntityId.Invalid, zoneType);

    public IEnumerable<EntityId> GetAll(Include searchRule, EntityId stageId, Key zoneType) =>
        GetAll(searchRule, stageId).Where(id => Locator.ZoneTypeLogic.Get(id) == zoneType);

    /// <summary>
    /// Without a filter the plain search is returned, as Where would throw on null.
    /// </summary>
    public IEnumerable<EntityId> GetAll(Include searchRule, EntityId stageId, Func<EntityId, bool>? filter) =>
        filter == null ? GetAll(searchRule, stageId) : GetAll(searchRule, stageId).Where(filter);

    /// <summary>
    /// Gives the default EntityId when nothing matches, so callers have to check the result before
    /// they use it.
    /// </summary>
    public EntityId GetFirst(Has flags, EntityId stageId, ZoneArchetype archetype) => GetAll(flags, stageId, archetype).FirstOrDefault();

    public EntityId GetFirst(Has flags, EntityId stageId, Key zoneType) => GetAll(flags, stageId, zoneType).FirstOrDefault();

    public bool Exists(EntityId entityId, Has flags) => Exists(entityId, (Include)flags);

    /// <summary>Whether the entity exists. Hidden objects don't, whatever the flags say.</summary>
    public bool Exists(EntityId entityId, Include flags) =>
        (HasFlag(flags, Include.PrePlacedAndUnveiled) && Locator.UnveilLogic.IsEntityUnveiled(entityId))
        || (HasFlag(flags, Include.PlayerPlaced) && Locator.BuildModeLogic.IsBuildByPlayer(entityId))
        || (HasFlag(flags, Include.ResourceFactoryItems) && Locator.ParentObjectLogic.IsParented(entityId))
        || (HasFlag(flags, Include.PlayerCharacter) && Locator.CharacterState.PlayerCharacterEntity == entityId)
        || (HasFlag(flags, Include.Orders) && Locator.OrderBoardLogic.Exists(entityId));

    public bool DoesNotExists(EntityId entityId, Has flags) => !Exists(entityId, flags);

    public bool DoesNotExists(EntityId entityId, Include flags) => !Exists(entityId, flags);

    /// <summary>
    /// One shared bit is enough: 0b110 and 0b010 match, while 0 matches nothing.
    /// </summary>
    public static bool HasFlag(Include include, Include flag) => (include & flag) != 0;

    /// <summary>Returns the entities of one source. The stage only matters for objects that stand on their own cells.</summary>
    private IEnumerable<EntityId> GetSource(Include source, EntityId stageId) => source switch
    {
        Include.PrePlacedAndUnveiled when stageId.IsValid => Locator.UnveilLogic.GetActiveEntitiesInStage(stageId),
        Include.PrePlacedAndUnveiled => Locator.UnveilLogic.GetActiveEntities(),
        Include.PrePlacedAndHidden => GetHidden(stageId),
        Include.PlayerPlaced => Locator.BuildModeLogic.GetAllBuildByPlayer(stageId),
        Include.ResourceFactoryItems => Locator.ParentObjectLogic.GetAll(),
        Include.Orders => Locator.OrderBoardLogic.GetAllOrders(),
        _ => [Locator.CharacterState.PlayerCharacterEntity],
    };

    /// <summary>
    /// An object belongs here until UnveilLogic reports it as unveiled. That is asked for each
    /// object during the enumeration, so unveiling one in the meantime can change the rest of the
    /// result.
    /// </summary>
    private IEnumerable<EntityId> GetHidden(EntityId stageId) =>
        Design.StageObjects
            .Where(config => (stageId.IsInvalid || config.StageId == stageId) && !Locator.UnveilLogic.IsEntityUnveiled(config.EntityId))
            .Select(config => config.EntityId);
}
