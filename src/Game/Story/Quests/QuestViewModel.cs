namespace Pallmere.Game.Story;

/// <summary>A quest as it is passed between screens. The state of its goals is read again each time.</summary>
/// <param name="RemainingBlockingDuration">The time until the quest can be continued, if it is waiting for another day.</param>
public readonly record struct QuestViewModel(
    EntityId QuestId, string QuestNameKey, string QuestDescriptionKey, QuestState State, ZoneQuestSkin QuestSkin, bool AllConditionsAreMet,
    Key QuestNpc, List<EntityId> Conditions, List<ZoneIntData> Rewards, TimeSpan? RemainingBlockingDuration) : IUiData
{
    public QuestViewModel(EntityId quest, IZoneQuestsInfo quests, DateTime now) : this(
        quest, quests.GetQuestNameLocaKey(quest), quests.GetQuestDescriptionLocaKey(quest), quests.GetQuestState(quest),
        quests.GetQuestSkin(quest), quests.AreAllConditionsMet(quest), quests.GetNpc(quest),
        [.. quests.GetAllConditionsOfQuest(quest, sorted: true)], quests.GetQuestRewards(quest),
        quests.GetRemainingBlockingDuration(quest, now))
    {
    }

    /// <summary>
    /// Arranges the goals for the three places on a card. Two alternative goals take the first place or the last two. Further alternatives
    /// are shown like normal goals.
    /// </summary>
    public (QuestGoalModel?[] Places, (QuestGoalModel, QuestGoalModel)? Pair) ArrangeGoals(IZoneQuestsInfo quests, DateTime now)
    {
        var goals = Conditions;
        var places = Enumerable.Range(0, 3).Select(i => i < goals.Count ? QuestGoalModel.Of(goals[i], quests, now) : null).ToArray();
        if (quests.GetOrConditionIndex(goals) is not ((0 or 1) and var first) || places[first + 1] == null)
            return (places, null);
        var pair = (places[first]!, places[first + 1]!);
        places[first] = places[first + 1] = null;
        return (places, pair);
    }
}
