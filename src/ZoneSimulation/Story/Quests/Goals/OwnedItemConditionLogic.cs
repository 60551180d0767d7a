namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>A kind of goal that asks how much of its item the player owns.</summary>
public abstract class OwnedItemConditionLogic<T>(IZoneLocator locator, IQuestConditionDesignAccess<T> gameDesign)
    : ItemConditionLogic<T>(locator, gameDesign), IQuestConditionAbsoluteAmount
    where T : struct, IQuestCondition
{
    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime) =>
        Locator.ItemLogic.GetAmount(GetItem(conditionId), executionTime);
}
