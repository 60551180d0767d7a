/*
 * Counts objects that are present in the world, either one entity or those that match the goal's
 * type or group within its stage. The amount is computed anew on each call and nothing is stored
 * here. The filter checks a batch of objects against the same three targets, of which one match is
 * enough, but doesn't look at the stage.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZoneHasUnveiledConditionLogic(IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasUnveiledCondition> gameDesign)
    : BaseConditionLogic<PlayerHasUnveiledCondition>(locator, gameDesign), IZoneHasUnveiledConditionInfo, IQuestConditionAbsoluteAmount
{
    public EntityId GetEntityId(EntityId conditionId) => Records.Get(conditionId).EntityId;

    public Key GetWorldObject(EntityId conditionId) => ResolveType(conditionId);

    public Group GetItemGroup(EntityId conditionId) => Records.Get(conditionId).ItemGroup;

    public EntityId GetStageId(EntityId conditionId) => Records.Get(conditionId).StageId;

    /// <summary>Counts unveiled objects. One that has both the type and the group of the goal counts twice.</summary>
    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime)
    {
        var goal = Records.Get(conditionId);
        // An entity settles the amount as 0 or 1, so type and group aren't added to it.
        if (goal.EntityId.IsValid)
            return IsPresent(goal.EntityId) ? 1 : 0;

        var type = GetWorldObject(conditionId);
        var ofType = type == Key.None ? 0 : GetPresent(goal.StageId, type).Count();
        // If 3 objects have the type and 5 are in the group, including those 3, the result is 8.
        return ofType + (goal.ItemGroup == Group.None ? 0 : CountInGroup(goal.StageId, goal.ItemGroup));
    }

    public Func<EntityId, bool> CreateFilter(List<(EntityId Entity, Key Type)> items) => conditionId =>
    {
        var goal = Records.Get(conditionId);
        var type = GetWorldObject(conditionId);
        // Each comparison applies only if the goal sets that target. Otherwise an unset type would
        // match an object whose type is `Key.None`.
        return items.Exists(item =>
            (goal.EntityId.IsValid && item.Entity == goal.EntityId)
            || (type != Key.None && item.Type == type)
            || (goal.ItemGroup != Group.None && ZoneKeyLookUp.IsInGroup(item.Type, goal.ItemGroup)));
    };

    protected override Key TypeOf(PlayerHasUnveiledCondition goal) => goal.ZoneType;

    protected override int? AmountOf(PlayerHasUnveiledCondition goal) => goal.Amount;

    protected override Key CustomIconOf(PlayerHasUnveiledCondition goal) => goal.CustomIcon;

    protected override string GetAdminToolName(PlayerHasUnveiledCondition goal) => $"Have {goal.Amount} x {DescribeTarget(goal)} Unveiled";

    /// <summary>
    /// An invalid stage id means that the objects of all stages are examined. The type of each one
    /// is looked up, so the cost grows with the number of present objects.
    /// </summary>
    private int CountInGroup(EntityId stageId, Group group)
    {
        var query = Locator.EntityQuery;
        var present = stageId.IsValid ? query.GetAll(Has.LocationState, stageId) : query.GetAll(Has.LocationState);
        return present.Count(entity => ZoneKeyLookUp.IsInGroup(Locator.ZoneTypeLogic.Get(entity), group));
    }

    /// <summary>
    /// The order matters: an entity whose type can't be found falls through to the group's name, or
    /// to its bare id if there is no group.
    /// </summary>
    private string DescribeTarget(PlayerHasUnveiledCondition goal) => goal switch
    {
        { ZoneType: not Key.None } => NameOf(goal.ZoneType),
        { EntityId.IsValid: true } when Locator.ZoneTypeLogic.TryGet(goal.EntityId, out var type) => NameOf(type),
        { ItemGroup: Group.None } => goal.EntityId.ToString(),
        _ => GameEnum.GetName(goal.ItemGroup),
    };
}
