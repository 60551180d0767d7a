/*
 * Counts removed objects by asking the unveil logic about known entities, since the candidates
 * come from the goal's list or from the design, not from what is present now. A list takes
 * precedence over type and stage. The filter follows the same choice between list and type, but
 * tests the stage in both cases.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Goals to remove objects. Only those that the design has placed count, and not those that the player has built.</summary>
public sealed class ZoneHasRemovedConditionLogic(IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasRemovedCondition> gameDesign)
    : BaseConditionLogic<PlayerHasRemovedCondition>(locator, gameDesign), IZoneHasRemovedConditionInfo, IQuestConditionAbsoluteAmount
{
    /// <summary>
    /// Turns a null list into an empty one, so callers only have to test the count.
    /// </summary>
    public List<EntityId> GetEntities(EntityId conditionId) => Records.Get(conditionId).Entities ?? [];

    public Key GetWorldObject(EntityId conditionId) => ResolveType(conditionId);

    public EntityId GetStageId(EntityId conditionId) => Records.Get(conditionId).StageId;

    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime)
    {
        // With three listed entities of which two are removed, the amount is 2, whatever `Amount`
        // says.
        if (GetEntities(conditionId) is { Count: > 0 } entities)
            return entities.Count(Locator.UnveilLogic.IsEntityRemoved);

        var type = GetWorldObject(conditionId);
        return GetPlaced(GetStageId(conditionId))
            .Count(placed => placed.ZoneType == type && Locator.UnveilLogic.IsEntityRemoved(placed.EntityId));
    }

    public Func<EntityId, bool> CreateFilter(Key worldObjectType, EntityId entityId, EntityId stageId) => conditionId =>
        Fits(GetStageId(conditionId), stageId)
        && (GetEntities(conditionId) is { Count: > 0 } listed ? listed.Contains(entityId) : GetWorldObject(conditionId) == worldObjectType);

    protected override Key TypeOf(PlayerHasRemovedCondition goal) => goal.ZoneType;

    protected override int? AmountOf(PlayerHasRemovedCondition goal) => goal.Amount;

    protected override Key CustomIconOf(PlayerHasRemovedCondition goal) => goal.CustomIcon;

    /// <summary>
    /// Each listed entity has to be in the design, because its name is found through its placed
    /// type.
    /// </summary>
    protected override string GetAdminToolName(PlayerHasRemovedCondition goal) =>
        goal.Entities is { Count: > 0 }
            ? "Removed Entities: " + string.Concat(goal.Entities.Select(entity => NameOf(Design.ZoneTypes.Get(entity).ZoneType) + " "))
            : $"Removed {goal.Amount} x {NameOf(goal.ZoneType)}";

    /// <summary>Returns nothing for a stage whose design isn't loaded.</summary>
    private IEnumerable<ZoneTypeConfig> GetPlaced(EntityId stageId) =>
        stageId.IsValid ? Design.GetStages().Find(stage => stage.StageId == stageId)?.ZoneTypeConfigs ?? [] : Design.ZoneTypes;
}
