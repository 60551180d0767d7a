/*
 * Feeds each goal's design amount to the OwnedItemConditionLogic base, which does the rest of the
 * work.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZonePlayerHasConditionLogic(IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasCondition> gameDesign)
    : OwnedItemConditionLogic<PlayerHasCondition>(locator, gameDesign), IZonePlayerHasConditionInfo
{
    protected override int? AmountOf(PlayerHasCondition goal) => goal.Amount;
}
