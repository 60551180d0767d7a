namespace Pallmere.Game.Farm;

/// <summary>Handles "Set out" on the card and in the dialogue of a landmark.</summary>
public static class LandmarkDeparture
{
    /// <summary>
    /// A landmark offers its stage as soon as its last level is paid, but the player can only travel there after handing in that quest.
    /// </summary>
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
