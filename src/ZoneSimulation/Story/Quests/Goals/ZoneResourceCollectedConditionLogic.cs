/*
 * Handles goals for collecting a resource, some of which can be skipped for hard currency. The
 * lifecycle class asks IsSkippable before it fetches the price, and completes the goal after
 * deducting it.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZoneResourceCollectedConditionLogic(
    IZoneLocator locator, IQuestConditionDesignAccess<ResourceCollectedCondition> gameDesign)
    : ItemConditionLogic<ResourceCollectedCondition>(locator, gameDesign), IZoneResourceCollectedConditionInfo, IQuestSkippableCondition
{
    /// <summary>
    /// Needs both the flag in the design record and a resource that can be converted. A goal
    /// without a record gives false.
    /// </summary>
    public bool IsSkippable(EntityId conditionId) =>
        Records.TryGet(conditionId) is { IsSkippable: true }
        && Locator.HardCurrencyLogic.CanBeConvertedToHardCurrency(GetItem(conditionId), isQuestConversion: true);

    /// <summary>Returns the price of the whole goal, no matter how much was collected already.</summary>
    public int GetSkipPrice(EntityId conditionId) =>
        Locator.HardCurrencyLogic.ConvertToHardCurrency(new(GetItem(conditionId), GetRequiredAmount(conditionId)), isQuestConversion: true);

    protected override int? AmountOf(ResourceCollectedCondition goal) => goal.Amount;

    protected override string GetAdminToolName(ResourceCollectedCondition goal) => $"Collect {goal.Amount} x {NameOf(goal.Resource)}";
}
