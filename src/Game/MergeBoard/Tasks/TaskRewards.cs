namespace Pallmere.Game.MergeBoard;

/// <summary>
/// Finds out when a task on the workbench gives a fitting as its reward. Most tasks only appear when a certain quest has been handed in.
/// </summary>
public static class TaskRewards
{
    public static bool HasTaskFor(this IInfoService info, Key fitting) =>
        info.Player.MergeTwoTaskInfo.GetAllTasks().Any(task => Holds(task.Rewards, fitting));

    /// <summary>Returns the quests that unlock tasks with this fitting and haven't been handed in yet.</summary>
    public static IEnumerable<EntityId> FindQuestsBeforeTasksFor(this IInfoService info, Key fitting) =>
        info.GameDesign.MergeTwoTaskCollectionConfigs
            .Where(later => later.UnlockedByQuest.IsValid && !info.Player.QuestsInfo.IsQuestCompleted(later.UnlockedByQuest)
                && later.FixedTasks?.Exists(task => Holds(task.Rewards, fitting)) == true)
            .Select(static later => later.UnlockedByQuest);

    /// <summary>Returns why the player can't get the first missing fitting yet, or null if a task already offers it.</summary>
    public static MissingTask? ExplainMissingTask(this IInfoService info, IEnumerable<ZoneIntData> costs) => costs
        .Where(cost => !info.Player.Items.CanDeduct([cost], useHardCurrency: false).HasEnough)
        .Select(cost => info.ExplainMissingTask(cost.ZoneType))
        .FirstOrDefault(static reason => reason != null);

    /// <inheritdoc cref="ExplainMissingTask(IInfoService, IEnumerable{ZoneIntData})"/>
    public static MissingTask? ExplainMissingTask(this IInfoService info, Key fitting)
    {
        if (!ZoneKeyLookUp.IsInGroup(fitting, ZoneTypeNames.Group.MergeTwoOrderReward) || info.HasTaskFor(fitting))
            return null;
        var quests = info.Player.QuestsInfo;
        var ahead = info.FindQuestsBeforeTasksFor(fitting).ToList();
        if (ahead.Find(quests.IsQuestVisibleForPlayer) is { IsValid: true } next)
            return new("ui.tasks.afterQuest", Loca.GetText(quests.GetQuestNameLocaKey(next)));
        return ahead.Count > 0 ? new("ui.tasks.notYet") : null;
    }

    private static bool Holds(List<ZoneIntData>? rewards, Key fitting) => rewards?.Exists(reward => reward.ZoneType == fitting) == true;
}

/// <summary>The localisation key of an explanation, and the quest that it mentions.</summary>
public sealed record MissingTask(string Key, string Quest = "")
{
    public override string ToString() => Loca.GetText(Key, Quest);
}
