namespace Pallmere.Game.Farm;

/// <summary>Handles "Set out" on the card and in the dialog of a landmark.</summary>
public static class LandmarkDeparture
{
    /// <summary>
    /// Travels to the stage of a landmark. The landmark offers it as soon as its last level is paid, but the stage is only unlocked when
    /// the quest for that level is handed in. Until then, the quests open instead.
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
