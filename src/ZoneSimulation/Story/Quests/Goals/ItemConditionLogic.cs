using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>A kind of goal that refers to one item.</summary>
public abstract class ItemConditionLogic<T>(IZoneLocator locator, IQuestConditionDesignAccess<T> gameDesign)
    : BaseConditionLogic<T>(locator, gameDesign), IQuestConditionTypeItem
    where T : struct, IQuestCondition
{
    public Key GetItem(EntityId conditionId) => ResolveType(conditionId);

    public Func<EntityId, bool> CreateFilter(Key resource) => conditionId => GetItem(conditionId) == resource;

    protected override Key TypeOf(T goal) => goal.Icon;

    protected override string GetAdminToolName(T goal) => goal.QuestDescription;
}

public sealed class ZonePlayerHasConditionLogic(IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasCondition> gameDesign)
    : ItemConditionLogic<PlayerHasCondition>(locator, gameDesign), IZonePlayerHasConditionInfo, IQuestConditionAbsoluteAmount
{
    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime) =>
        Locator.ItemLogic.GetAmount(GetItem(conditionId), executionTime);

    protected override int? AmountOf(PlayerHasCondition goal) => goal.Amount;
}

/// <summary>
/// Goals for which the player has to pay an item. The current amount only tells whether the player can pay; the goal is only met by paying.
/// </summary>
public sealed class ZonePayFromInventoryConditionLogic(
    IZoneLocator locator, IQuestConditionDesignAccess<PayFromInventoryCondition> gameDesign)
    : ItemConditionLogic<PayFromInventoryCondition>(locator, gameDesign), IZonePayFromInventoryConditionInfo, IQuestConditionAbsoluteAmount
{
    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime) =>
        Locator.ItemLogic.GetAmount(GetItem(conditionId), executionTime);

    protected override int? AmountOf(PayFromInventoryCondition goal) => goal.Amount;
}
