namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// The goals of one kind. Unless the kind is an <see cref="IQuestConditionAbsoluteAmount"/>, reported amounts are added up.
/// </summary>
public interface IQuestConditionTypeLogic : IQuestConditionTypeInfo
{
    IReadOnlyList<EntityId> GetAll(EntityId questId);
    IEnumerable<EntityId> GetAll();
    EntityId GetQuestId(EntityId conditionId);
    string GetAdminToolName(EntityId conditionId);
}

/// <summary>A kind whose goals are measured on the world.</summary>
public interface IQuestConditionAbsoluteAmount
{
    int GetCurrentAmount(EntityId conditionId, DateTime executionTime);
}

public interface IQuestSkippableCondition
{
    bool IsSkippable(EntityId conditionId);

    /// <summary>In hard currency.</summary>
    int GetSkipPrice(EntityId conditionId);
}
