/*
 * Decides which reported actions count for a goal and how such goals are shown. `IsAction` tests
 * action and stage, `Concerns` tests entity, item and group, and the filters combine them as far
 * as the caller knows these values. The kind doesn't implement `IQuestConditionAbsoluteAmount`, so
 * its reports are added up; `CountTraces` derives an amount from landmarks instead.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZoneActionPerformedConditionLogic(
    IZoneLocator locator, IQuestConditionDesignAccess<ActionPerformedCondition> gameDesign)
    : BaseConditionLogic<ActionPerformedCondition>(locator, gameDesign), IZoneActionPerformedConditionInfo
{
    public Key GetItem(EntityId conditionId) => ResolveType(conditionId);

    public Key GetActionType(EntityId conditionId) => Records.Get(conditionId).Action;

    public EntityId GetStageId(EntityId conditionId) => Records.Get(conditionId).StageId;

    public EntityId GetEntityId(EntityId conditionId) => Records.Get(conditionId).EntityId;

    public Group GetItemGroup(EntityId conditionId) => Records.Get(conditionId).ItemGroup;

    public override Key GetGuidanceZoneType(EntityId conditionId) => GetActionType(conditionId);

    /// <summary>
    /// The type from the base class takes precedence, and the placed entity's type is used only if
    /// that is `Key.None`. The first value carries a stage id, not the goal's entity, and only for
    /// the two actions that concern a stage.
    /// </summary>
    public override (EntityId EntityId, Key ZoneType) GetIconInfo(EntityId conditionId)
    {
        var goal = Records.Get(conditionId);
        var icon = base.GetIconInfo(conditionId).ZoneType;
        if (icon == Key.None && goal.EntityId.IsValid)
            icon = Design.ZoneTypes.Get(goal.EntityId).ZoneType;

        var showsStage = goal.Action is Key.QuestActionFinishTreasureRiftStage or Key.QuestActionSwitchStage;
        return (showsStage ? goal.StageId : EntityId.Invalid, icon);
    }

    public Func<EntityId, bool> CreateFilter(Key action, Key item, EntityId stageId, EntityId entityId) =>
        conditionId => IsAction(conditionId, action, stageId) && Concerns(conditionId, entityId, item);

    public Func<EntityId, bool> CreateFilter(Key action, EntityId stageId) => conditionId => IsAction(conditionId, action, stageId);

    /// <summary>
    /// Gives a number for each goal instead of yes or no: if two of three items fit, the result is
    /// 2. Action and stage aren't tested here, so the caller has to select the goals by them first.
    /// </summary>
    public Func<EntityId, int> CountConditionMatches(List<(EntityId Entity, Key Type)> items) =>
        conditionId => items.Count(item => Concerns(conditionId, item.Entity, item.Type));

    /// <summary>
    /// Counts actions that are still visible in the world, even if they happened before the quest. It is 0 for actions that leave nothing
    /// behind.
    /// </summary>
    public int CountTraces(EntityId conditionId)
    {
        var landmarks = Locator.VisualProgressionBuildingLogic;
        var item = GetItem(conditionId);
        if (!landmarks.IsBuildingPlaced(item))
            return 0;
        var level = (int)landmarks.GetLevel(item);
        // The first level stands for the unlocking and each further one for a completed step.
        // Level 3 gives 1 unlock or 2 steps, and level 0 gives 0 for both, as `Math.Max` prevents
        // -1.
        return GetActionType(conditionId) switch
        {
            Key.QuestActionProgressionBuildingUnlocked => Math.Min(level, 1),
            Key.QuestActionBuildingStepCompleted => Math.Max(level - 1, 0),
            _ => 0,
        };
    }

    protected override Key TypeOf(ActionPerformedCondition goal) => goal.Item;

    protected override int? AmountOf(ActionPerformedCondition goal) => goal.Times;

    protected override Key CustomIconOf(ActionPerformedCondition goal) => goal.CustomIcon;

    protected override string GetAdminToolName(ActionPerformedCondition goal) =>
        Locator.LevelBasedDataLogic.IsLevelBasedConditionGoal(goal.ConditionId)
            ? "Level based condition."
            : $"Do {goal.Times} x {goal.Action} {DescribeTarget(goal)}";

    private bool IsAction(EntityId conditionId, Key action, EntityId stageId) =>
        GetActionType(conditionId) == action && Fits(GetStageId(conditionId), stageId);

    /// <summary>
    /// All three tests have to pass. The item comes from `GetItem` rather than from the record's
    /// field, so that it is the resolved one.
    /// </summary>
    private bool Concerns(EntityId conditionId, EntityId entityId, Key item)
    {
        var goal = Records.Get(conditionId);
        return Fits(goal.EntityId, entityId)
            && Fits(GetItem(conditionId), item)
            && (goal.ItemGroup == Group.None || ZoneKeyLookUp.IsInGroup(item, goal.ItemGroup));
    }

    /// <summary>
    /// The first matching arm wins, from the most specific target to the least. An entity that
    /// isn't in the design is shown by its id, and a stage without a config as unreleased.
    /// </summary>
    private string DescribeTarget(ActionPerformedCondition goal) => goal switch
    {
        { Item: not Key.None } => NameOf(goal.Item),
        _ when Design.ZoneTypes.TryGet(goal.EntityId, out var placed) => NameOf(placed.ZoneType),
        { EntityId.IsValid: true } => new EntityId(goal.EntityId).ToString(),
        { ItemGroup: not Group.None } => GameEnum.GetName(goal.ItemGroup),
        { StageId.IsValid: true } => Design.StageConfigs.TryGet(goal.StageId, out var stage) ? stage.Name : "[Unreleased stage]",
        _ => "",
    };
}
