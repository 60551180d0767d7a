namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>A kind of goal whose amount is counted in the world.</summary>
public interface IQuestConditionAbsoluteAmount
{
    int GetCurrentAmount(EntityId conditionId, DateTime executionTime);
}
