namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// Goals for which the player has to pay an item. The current amount only tells whether the player can pay; the goal is only met by paying.
/// </summary>
public sealed class ZonePayFromInventoryConditionLogic(
    IZoneLocator locator, IQuestConditionDesignAccess<PayFromInventoryCondition> gameDesign)
    : OwnedItemConditionLogic<PayFromInventoryCondition>(locator, gameDesign), IZonePayFromInventoryConditionInfo
{
    protected override int? AmountOf(PayFromInventoryCondition goal) => goal.Amount;
}
