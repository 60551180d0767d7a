namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// Quests that have to wait for other quests, and the series that they form. A series that contains a circle ends where it would repeat.
/// </summary>
public class ZoneQuestCompletedTriggerLogic(
    ZoneBaseQuestStateLogic questStateLogic,
    IZoneDuplicateKeysListReadAccess<ZoneQuestCompletedTriggerConfig, EntityId> questCompletedTriggers)
{
    public virtual bool HasNoStartTrigger(EntityId quest) => !questCompletedTriggers.Contains(quest);

    public virtual bool AreAllStartTriggerMet(EntityId questId, int playerLevel, EntityId enteredStageId) =>
        questCompletedTriggers.Get(questId).TrueForAll(IsQuestCompletedTriggerMet);

    /// <summary>Returns the first quest for which this one has to wait.</summary>
    public EntityId? FindRequiredQuest(EntityId questId, bool skipComplete) =>
        questCompletedTriggers.Get(questId)
            .Select(trigger => (EntityId?)trigger.QuestToBeCompleted)
            .Find(required => !skipComplete || !questStateLogic.IsQuestCompleted(required!.Value));

    /// <summary>Returns the earlier quests of the series, the nearest first.</summary>
    public IEnumerable<EntityId> GetPredecessors(EntityId questId) => Walk(questId, quest => FindRequiredQuest(quest, skipComplete: false));

    /// <summary>Returns the later quests of the series, the nearest first.</summary>
    public IEnumerable<EntityId> GetSuccessors(EntityId questId) => Walk(questId, FindWaitingQuest);

    /// <summary>Adds all quests that have to be completed before this one. Each comes after those that it needs itself.</summary>
    public void GetQuestDependenciesOfQuest(EntityId questId, List<EntityId> result) =>
        AddDependencies(questId, result, [questId, .. result]);

    private void AddDependencies(EntityId questId, List<EntityId> result, HashSet<EntityId> seen)
    {
        foreach (var trigger in questCompletedTriggers.Get(questId))
        {
            if (!seen.Add(trigger.QuestToBeCompleted))
                continue;

            AddDependencies(trigger.QuestToBeCompleted, result, seen);
            result.Add(trigger.QuestToBeCompleted);
        }
    }

    private bool IsQuestCompletedTriggerMet(ZoneQuestCompletedTriggerConfig trigger) =>
        questStateLogic.GetQuestState(trigger.QuestToBeCompleted) switch
        {
            QuestState.Completed => true,
            QuestState.GoalsCompleted => trigger.GoalsCompleteMode,
            _ => false,
        };

    private EntityId? FindWaitingQuest(EntityId questId)
    {
        foreach (var trigger in questCompletedTriggers.GetList())
        {
            if (trigger.QuestToBeCompleted == questId)
                return trigger.QuestId;
        }

        return null;
    }

    private static IEnumerable<EntityId> Walk(EntityId quest, Func<EntityId, EntityId?> step)
    {
        HashSet<EntityId> seen = [quest];
        while (quest.IsValid && step(quest) is { } next && seen.Add(next))
            yield return quest = next;
    }
}
