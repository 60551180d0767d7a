namespace Modules.ZoneSimulation.Logic;

/// <summary>The dialogs that are waiting to be shown, oldest first.</summary>
public sealed class ZoneDialogLogic(IZoneLocator locator, List<ZoneEntityDialogState> scheduledDialogs)
    : ZoneLogic(locator), IZoneDialogLogic
{
    public bool HasPendingDialog() => scheduledDialogs.Count > 0;

    public ZoneEntityDialogState GetPendingDialog() => scheduledDialogs[0];

    /// <summary>
    /// Finds the next dialog. That of a landmark comes first, although a quest that the same step has started added its dialog earlier.
    /// </summary>
    public bool TryGetDialogOn(EntityId stage, out ZoneEntityDialogState dialog)
    {
        var isFound = scheduledDialogs.TryFindIndex(waiting => Locator.VisualProgressionBuildingLogic.TryGet(waiting.Id, out _), out var index)
            || scheduledDialogs.TryFindIndex(
                waiting => (stage == EntityIdConstants.HomeStage || !IsRunningAtHome(waiting.Id)) && !AwaitsLevel(waiting.Id), out index);
        dialog = isFound ? scheduledDialogs[index] : default;
        return isFound;
    }

    /// <summary>Adds a dialog. One without messages is ignored.</summary>
    public void ScheduleDialog(EntityId id, ZoneDialogChapter dialog)
    {
        if (dialog.Messages is not { Count: > 0 })
            return;

        scheduledDialogs.Add(new() { Id = id, Chapter = dialog });
        Publish(new ZoneDialogScheduledEvent());
    }

    public void RemoveDialogFromScheduled(EntityId id)
    {
        if (scheduledDialogs.TryFindIndex(dialog => dialog.Id == id, out var index))
            scheduledDialogs.RemoveAt(index);
    }

    /// <summary>Returns whether the dialog begins a quest of a level that the player doesn't know of yet.</summary>
    private bool AwaitsLevel(EntityId quest) => !Locator.Quests.IsQuestCompleted(quest)
        && Locator.Quests.TryGetLevelRequiredToUnlockQuest(quest, out var level)
        && Locator.LevelXpLogic.UnconfirmedLevelUps.Contains(level);

    private bool IsRunningAtHome(EntityId quest) => Locator.Quests.GetAllActiveQuests(sort: false, excludeHidden: false).Contains(quest)
        && Locator.Quests.GetQuestStageId(quest) == EntityIdConstants.HomeStage;
}
