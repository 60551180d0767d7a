namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// The common part of all kinds of goals. If a goal has a table by the player's level, that is used instead of its own type and amount.
/// </summary>
public abstract class BaseConditionLogic<T>(IZoneLocator locator, IQuestConditionDesignAccess<T> gameDesign)
    : ZoneLogic(locator), IQuestConditionTypeLogic
    where T : struct, IQuestCondition
{
    protected IZoneListReadAccess<T, EntityId> Records { get; } = gameDesign.ByConditionId;

    public IReadOnlyList<EntityId> GetAll(EntityId questId) => gameDesign.ByQuestId.Get(questId) is { Count: > 0 } goals
        ? goals.Select(goal => goal.QuestConditionId)
        : Array.Empty<EntityId>();

    public IEnumerable<EntityId> GetAll() => gameDesign.ByQuestId.GetList().Select(goal => goal.QuestConditionId);

    public EntityId GetQuestId(EntityId conditionId) => Records.Get(conditionId).QuestEntityId;

    public string GetAdminToolName(EntityId conditionId) => GetAdminToolName(Records.Get(conditionId));

    public virtual Key GetGuidanceZoneType(EntityId conditionId) => ResolveType(conditionId);

    public int GetRequiredAmount(EntityId conditionId) =>
        AmountOf(Records.Get(conditionId)) is { } amount ? Locator.LevelBasedDataLogic.GetQuestConditionAmount(conditionId) ?? amount : 1;

    public virtual (EntityId EntityId, Key ZoneType) GetIconInfo(EntityId conditionId)
    {
        var icon = CustomIconOf(Records.Get(conditionId));
        return (EntityId.Invalid, icon != Key.None ? icon : ResolveType(conditionId));
    }

    protected abstract string GetAdminToolName(T goal);

    protected abstract Key TypeOf(T goal);

    /// <summary>The amount of the goal, or null for a kind that is either done or not.</summary>
    protected abstract int? AmountOf(T goal);

    protected virtual Key CustomIconOf(T goal) => Key.None;

    protected Key ResolveType(EntityId conditionId)
    {
        var type = TypeOf(Records.Get(conditionId));
        return Locator.LevelBasedDataLogic.GetQuestConditionItem(conditionId) ?? type;
    }

    /// <summary>Whether the value matches. A goal that doesn't specify it matches everything.</summary>
    protected static bool Fits(EntityId wanted, EntityId actual) => wanted.IsInvalid || wanted == actual;

    /// <inheritdoc cref="Fits(EntityId, EntityId)"/>
    protected static bool Fits(Key wanted, Key actual) => wanted == Key.None || wanted == actual;

    /// <summary>Returns unveiled objects and those that the player has built. If no stage is given, all are searched.</summary>
    protected IEnumerable<EntityId> GetPresent(EntityId stageId, Key type) =>
        stageId.IsValid
            ? Locator.EntityQuery.GetAll(Has.LocationState, stageId, type)
            : Locator.EntityQuery.GetAll(Has.LocationState, type);

    protected bool IsPresent(EntityId entityId) => Locator.EntityQuery.Exists(entityId, Has.LocationState);
}
