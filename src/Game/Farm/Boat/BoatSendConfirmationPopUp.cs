namespace Pallmere.Game.Farm;

/// <summary>Asks for confirmation before a boat leaves that isn't full. If the player agrees, the HUD leads back to the farm.</summary>
public sealed class BoatSendConfirmationPopUp : BoatView
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Button SendButton = null!;
    [UiRef] public BoatSendConfirmationPopUpRewardItem[] RewardItems = [];

    private TimedTask _timeoutTask;

    protected override void OnLoaded() => SendButton.Clicked.Add(OnSendButtonClicked);

    protected override void OnOpeningView()
    {
        var full = Boat.GetFullCrateCount();
        SendButton.Interactable = true;
        RewardItems.ShowEach(Tiers, (row, tier) => row.SetData(tier.Rewards, tierComplete: tier.Crates <= full));
        _timeoutTask = TimedTaskService.AddTask(GetRemainingTimeSeconds(), _ => CloseView());
    }

    protected override void OnClosingView() => TimedTaskService.RemoveTask(ref _timeoutTask);

    private int GetRemainingTimeSeconds() => (int)Processes.GetTimeUntilProcessFinished(BoatData.BoardingProcess, Now).TotalSeconds;

    private void OnSendButtonClicked()
    {
        SendButton.Interactable = false;
        if (Boat.GetFullCrateCount() < 1)
            PublishBoatSendAwayAction();
        else
            ShowOrderRewardWindow();
    }
}
