namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Pairs of goals, of which one is enough.</summary>
public sealed class ZoneQuestOrConditionLogic
{
    private readonly Dictionary<EntityId, ZoneQuestOrConditionConfig> _orConditionLookup = [];

    public ZoneQuestOrConditionLogic(IEnumerable<ZoneQuestOrConditionConfig> orConditions)
    {
        foreach (var pair in orConditions)
        {
            Enter(pair.Condition1, pair);
            Enter(pair.Condition2, pair);
        }
    }

    public bool IsPartOfOrCondition(EntityId conditionId) => _orConditionLookup.ContainsKey(conditionId);

    public ZoneQuestOrConditionConfig? GetOrCondition(EntityId condition) =>
        _orConditionLookup.TryGetValue(condition, out var pair) ? pair : null;

    /// <summary>Whether one goal of the pair is met. The given goal must belong to a pair.</summary>
    public bool IsOrConditionFulfilled(EntityId conditionId, Func<EntityId, bool> isConditionFulfilled)
    {
        var pair = _orConditionLookup[conditionId];
        return isConditionFulfilled(pair.Condition1) || isConditionFulfilled(pair.Condition2);
    }

    /// <summary>Returns the index of the first goal that belongs to a pair.</summary>
    public int? GetOrConditionIndex(IEnumerable<EntityId> questConditionsOfQuest) =>
        questConditionsOfQuest.ToList().FindIndex(IsPartOfOrCondition) is >= 0 and var index ? index : null;

    private void Enter(EntityId conditionId, ZoneQuestOrConditionConfig pair)
    {
        if (!_orConditionLookup.TryAdd(conditionId, pair))
        {
            throw new ZoneSimulationException(
                $"Quest Condition Error for quest {GameIdMeta.GetName(pair.QuestId, nameof(EntityId))}: {conditionId}: "
                + "It´s not supported yet, that a condition can be part of several or conditions");
        }
    }
}
