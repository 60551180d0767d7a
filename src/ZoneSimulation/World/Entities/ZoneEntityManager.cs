/*
 * Gives new entities their ids and hands them to the logic classes that store their type, parent,
 * place or level. An id comes either from the design, which sets some aside for entities that are
 * created later, or from the player's counter through _ids. BuildEntityInStage picks an id and
 * then creates the entity under it, while the Create methods that take the new entity's id leave
 * that choice to the caller. StartStateGeneration and StopStateGeneration replace _ids, and
 * between the two a request for an entity id from the counter throws.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Creates and removes all entities and processes, each with the records that its features need.</summary>
public sealed partial class ZoneEntityManager : ZoneLogic, IZoneEntityManager
{
    /// <summary>
    /// Replaced as a whole on each switch of mode. Its default value has no locator, so the
    /// constructor must set it, which it does through StopStateGeneration.
    /// </summary>
    private ZoneRuntimeIdGenerator _ids;

    public ZoneEntityManager(IZoneLocator locator)
        : base(locator) =>
        StopStateGeneration();

    public void StartStateGeneration() => _ids = new ZoneRuntimeIdGenerator(Locator, isGeneratingState: true);

    public void StopStateGeneration() => _ids = new ZoneRuntimeIdGenerator(Locator, isGeneratingState: false);

    public EntityId BuildEntityInStage(Key zoneType, EntityId stageId)
    {
        var entityId = GetNextPredefinedOrRuntimeEntityId(zoneType);
        CreateAfresh(entityId, zoneType, stageId);
        return entityId;
    }

    public void CreateUnveiledEntityInStage(EntityId entityId, EntityId stageId) =>
        CreateEntityInStage(entityId, Design.ZoneTypes.Get(entityId).ZoneType, stageId);

    public EntityId CreateProceduralEntityInStage(Key zoneType, EntityId stageId, int x, int y, int rotationStep) =>
        Locator.BuildModeLogic.PlaceBuilding(zoneType, stageId, x, y, rotationStep, buildingIsReward: false);

    public EntityId CreateProceduralStageEntityId() => _ids.CreateEntityId();

    /// <summary>
    /// The item gets a type and a link to its factory but no location entry, so its stage and cell
    /// are found through the factory.
    /// </summary>
    public EntityId CreateResourceFactoryItemEntityInStage(Key objType, EntityId resourceFactoryId, EntityId stageId)
    {
        var itemId = _ids.CreateEntityId();
        Locator.ZoneTypeLogic.AddIfNeeded(itemId, stageId, objType);
        Locator.ParentObjectLogic.Add(itemId, resourceFactoryId, stageId);
        return itemId;
    }

    public void CreatePlayerCharacter(EntityId entityId, EntityId stageId) =>
        Locator.ZoneTypeLogic.AddIfNeeded(entityId, stageId, Key.PlayerCharacter);

    public void CreateChestEncounter(Key zoneType, EntityId entityId, EntityId stageId) =>
        CreateObject(zoneType, entityId, stageId);

    public void CreateUpgradeLevelState(EntityId entityId, int level) => Locator.UpgradeLevelLogic.Add(entityId, level);

    /// <summary>
    /// Returns the id for a new building. The design reserves ids for some of them, so that quests can refer to buildings that don't exist
    /// yet.
    /// </summary>
    public EntityId GetNextPredefinedOrRuntimeEntityId(Key zoneType)
    {
        if (!TryGetNextPreGeneratedEntityId(zoneType, out var entityId))
            return _ids.CreateEntityId();

        return entityId.IsValid ? entityId : throw Refusal($"Could not find entity for the next entity of type: {NameOf(zoneType)}");
    }

    /// <summary>
    /// Takes the first design entry of the type that isn't a stage object and doesn't exist yet.
    /// Nothing is reserved by the call: the next one returns the same id until an entity exists
    /// under it.
    /// </summary>
    public bool TryGetNextPreGeneratedEntityId(Key zoneType, out EntityId entityId)
    {
        foreach (var config in Design.ZoneTypes)
        {
            entityId = config.EntityId;
            if (config.ZoneType == zoneType
                && !Design.StageObjects.Contains(entityId)
                && Locator.EntityQuery.DoesNotExists(entityId, Has.ZoneTypeState))
            {
                return true;
            }
        }

        entityId = EntityId.Invalid;
        return false;
    }
}
