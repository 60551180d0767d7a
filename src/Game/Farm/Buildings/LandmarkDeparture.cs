namespace Pallmere.Game.Farm;

/// <summary>"Set out", on a landmark's card and in its dialog.</summary>
public static class LandmarkDeparture
{
    /// <summary>The landmark offers its stage as soon as its last level is paid, but the way opens only when that quest is handed in.</summary>
    public static void Request(EntityId stage, IInfoService info, IMessageHubService messageHub)
    {
        if (info.Player.Unlocks.IsEntityUnlocked(stage))
        {
            messageHub.Publish(new ZoneState.RequestStageSwitchAction(stage));
            return;
        }

        messageHub.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(nameof(QuestOverviewView))));
        if (info.Player.QuestsInfo.FindFirstReadyToBeCompletedQuest(null).IsValid)
        {
            messageHub.Publish(new ShowNotificationTextEvent(
                Loca.GetText("VisualProgression.rewardFirst"), SpawnPositions.Center, FloatingTime: 2));
        }
    }
}
