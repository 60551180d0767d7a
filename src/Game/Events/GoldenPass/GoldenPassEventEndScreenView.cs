/*
 * Sums up the season when the screen opens and finishes it when the screen closes. OnOpeningView
 * reads all its values from the player's golden pass, so they have to be shown before the season
 * is finished. Each close button runs CloseScreenAndEndEvent, which publishes the finishing action
 * if the season is really over and then closes the screen in either case.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the results of a season. Closing it finishes the season, which pays all rewards that weren't claimed.</summary>
public sealed class GoldenPassEventEndScreenView : EventScreenView
{
    [UiRef] public Button[] CloseButtons = [];
    [UiRef] public LocalizedMeshText ButtonText = null!;
    [UiRef] public LocalizedMeshText ReachedProgress = null!;
    [UiRef] public LocalizedMeshText UnlockedRewardsCount = null!;
    [UiRef] public LocalizedMeshText CompletedTasksCount = null!;
    [UiRef] public LocalizedMeshText GoldenPassReachedProgress = null!;
    [UiRef] public ZoneTypeImage EventProgressIcon = null!;
    [UiRef] public Label ProgressRewardCount = null!;
    [UiRef] public EventRewardListView ClaimableRewardContainer = null!;
    [UiRef] public SceneObject AchievementsContainer = null!;
    [UiRef] public SceneObject TextNotParticipated = null!;
    [UiRef] public SceneObject GoldPassPanel = null!;
    [UiRef] public SceneObject EnergyPassPanel = null!;

    private IZoneGoldenPassEventInfo Pass => Player.GoldenPassEvents;

    protected override void OnLoaded() => Array.ForEach(CloseButtons, button => button.Clicked.Add(CloseScreenAndEndEvent));

    protected override void OnOpeningView()
    {
        // Every player gets the first column, so only a later one shows that somebody has played.
        var participated = Pass.GetLastRewardIndex() >= 1;
        // The list is turned round, so the reward that the pass returns last is shown first.
        ClaimableRewardContainer.Show([.. Enumerable.Reverse(Pass.GetUnclaimedRewards())]);
        AchievementsContainer.ActiveSelf = participated;
        TextNotParticipated.ActiveSelf = !participated;
        ButtonText.Key = Pass.HasUnclaimedRewards() ? "ButtonTexts.claimReward" : "ui.orderBoard.PublicError.buttonReloadText";

        var progress = Pass.GetActiveEventProgress();
        var max = Pass.GetMaxEventProgressRequirement();
        ReachedProgress.SetParameters(progress);
        UnlockedRewardsCount.SetParameters(GetTotalAmountOfUnlockedRewards());
        CompletedTasksCount.SetParameters(Pass.GetCompletedTasksCount());
        // A progress of 300 out of 400 gives 75, and 500 out of 400 is capped at 100. A maximum of
        // 0 gives 0 and avoids a division by zero.
        GoldenPassReachedProgress.SetParameters(max == 0 ? 0 : Math.Min(100, progress * 100 / max));
        EventProgressIcon.ZoneType = Pass.GetActiveEventProgressType();
        ProgressRewardCount.Text = $"{progress}";
        GoldPassPanel.ActiveSelf = Pass.IsGoldenPassUnlocked();
        EnergyPassPanel.ActiveSelf = Pass.IsEnergyPassUnlocked();
    }

    /// <summary>
    /// Multiplies the reached columns by the number of unlocked pass types. A last index of 4 with
    /// two unlocked types gives 5 * 2 = 10. An index of -1 still counts as one column.
    /// </summary>
    private int GetTotalAmountOfUnlockedRewards() =>
        Math.Max(1, Pass.GetLastRewardIndex() + 1) * Enum.GetValues<ZoneGoldenPassPassType>().Count(Pass.IsPassUnlocked);

    private void CloseScreenAndEndEvent()
    {
        // HasActiveEvent comes first, because the second question makes sense only for an active
        // season. If the season is still running, or was finished already, the screen just closes.
        if (Pass.HasActiveEvent() && Pass.IsActiveEventOver(Now))
            MessageHub.Publish(new ZoneFinishGoldenPassEventAction());
        CloseView();
    }
}
