namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// The rules for goals of one kind. Reported amounts are added up, unless the kind is an <see cref="IQuestConditionAbsoluteAmount"/>.
/// </summary>
public interface IQuestConditionTypeLogic : IQuestConditionTypeInfo
{
    IReadOnlyList<EntityId> GetAll(EntityId questId);
    IEnumerable<EntityId> GetAll();
    EntityId GetQuestId(EntityId conditionId);
    string GetAdminToolName(EntityId conditionId);
}

public interface IQuestSkippableCondition
{
    bool IsSkippable(EntityId conditionId);

    /// <summary>The price in hard currency.</summary>
    int GetSkipPrice(EntityId conditionId);
}
