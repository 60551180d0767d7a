/*
 * Counts from the current state of the world how many finished buildings or animals a goal has, so
 * the amount can also fall. An animal type is tested first, then a concrete entity, then the
 * building type together with its successor. The filters find the goals that a changed building or
 * a batch of objects concerns.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Goals for finished buildings or animals.</summary>
public sealed class ZoneHasBuildingConditionLogic(IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasBuildingCondition> gameDesign)
    : BaseConditionLogic<PlayerHasBuildingCondition>(locator, gameDesign), IZoneHasBuildingConditionInfo, IQuestConditionAbsoluteAmount
{
    public EntityId GetEntityId(EntityId conditionId) => Records.Get(conditionId).EntityId;

    public Key GetBuilding(EntityId conditionId) => ResolveType(conditionId);

    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime)
    {
        var goal = Records.Get(conditionId);
        var type = GetBuilding(conditionId);
        // Animals are counted by type alone, so the goal's entity and stage play no part.
        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.Animals))
            return Locator.AnimalLogic.GetAmount(type);

        if (goal.EntityId.IsValid)
            return IsPresent(goal.EntityId) && IsFinished(goal.EntityId) ? 1 : 0;

        // Two finished buildings and one finished successor give 3; those under construction add
        // nothing. Without the test for `Key.None`, a building without a successor would start a
        // query for that key.
        var successor = SuccessorOf(type);
        return GetPresent(goal.StageId, type).Count(IsFinished)
            + (successor == Key.None ? 0 : GetPresent(goal.StageId, successor).Count(IsFinished));
    }

    /// <summary>
    /// A goal with an entity accepts only that instance, even if another building has the same
    /// type. Other goals also accept the successor, in line with the count.
    /// </summary>
    public Func<EntityId, bool> CreateFilter(Key buildingType, EntityId buildingInstance) => conditionId =>
        GetEntityId(conditionId) is { IsValid: true } entity
            ? entity == buildingInstance
            : GetBuilding(conditionId) is var type && (type == buildingType || SuccessorOf(type) == buildingType);

    public Func<EntityId, bool> CreateFilter(List<(EntityId Entity, Key Type)> items) => conditionId =>
    {
        var entity = GetEntityId(conditionId);
        var type = GetBuilding(conditionId);
        return items.Exists(item => (entity.IsValid && item.Entity == entity) || item.Type == type || item.Type == SuccessorOf(type));
    };

    protected override Key TypeOf(PlayerHasBuildingCondition goal) => goal.Building;

    protected override int? AmountOf(PlayerHasBuildingCondition goal) => goal.Amount;

    protected override Key CustomIconOf(PlayerHasBuildingCondition goal) => goal.CustomIcon;

    /// <summary>
    /// A goal may have only an entity, so the name then comes from the type placed in the design.
    /// </summary>
    protected override string GetAdminToolName(PlayerHasBuildingCondition goal) =>
        $"Have {goal.Amount} x {NameOf(goal.Building != Key.None ? goal.Building : Design.ZoneTypes.Get(goal.EntityId).ZoneType)}";

    /// <summary>Returns the type that a building becomes after its last harvest. It remains as a decoration and still counts.</summary>
    private Key SuccessorOf(Key type) => Locator.ConvertZoneTypeLogic.GetConvertType(type);

    private bool IsFinished(EntityId building) => !Locator.ConstructionLogic.IsUnderConstruction(building);
}
