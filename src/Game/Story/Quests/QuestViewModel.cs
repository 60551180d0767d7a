namespace Pallmere.Game.Story;

/// <summary>A quest as its screens pass it around. The state of its goals is read anew each time.</summary>
/// <param name="RemainingBlockingDuration">Set while the quest waits for its day.</param>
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
    /// The goals as the screens have room for them: one for each of three places, and an either-or pair in place of the first or the last
    /// two. A pair that comes later is shown as plain goals.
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

/// <summary>How a goal stands now.</summary>
/// <param name="PayPrice">Only a goal that is paid from the storage has one.</param>
public sealed record QuestGoalModel(
    EntityId Id, (EntityId Entity, Key Type) Icon, int Current, int Required, bool IsMet, ZoneIntData? PayPrice, bool CanBePaid)
{
    public string Progress => FormatProgress(Current, Required);

    public static QuestGoalModel Of(EntityId goal, IZoneQuestsInfo quests, DateTime now)
    {
        var (kind, isPaid) = (quests.GetConditionInfo(goal), quests.IsPayCondition(goal));
        return new QuestGoalModel(
            goal, kind.GetIconInfo(goal), quests.GetCurrentConditionAmount(goal, now), kind.GetRequiredAmount(goal),
            quests.IsConditionMet(goal), isPaid
                ? quests.GetPayFromInventoryPrice(goal)
                : null, isPaid && quests.CanPayCondition(goal, now));
    }

    public static string FormatProgress(int current, int required) =>
        $"{StringViewFormatter.IntToStringSeparator(current)}/{StringViewFormatter.IntToStringSeparator(required)}";
}
