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

public sealed class BoatSendConfirmationPopUpRewardItem : Component
{
    private const float CompleteTierAlpha = 1;
    private const float IncompleteTierAlpha = 0.5f;

    [UiRef] public SceneObject LockedStatusImage = null!;
    [UiRef] public SceneObject UnlockedStatusImage = null!;
    [UiRef] public SceneObject UnlockedBackground = null!;
    [UiRef] public RewardItem[] Rewards = [];
    [UiRef] public CanvasGroup DisabledCanvasRewards = null!;

    public void SetData(IReadOnlyList<ZoneIntData> rewards, bool tierComplete)
    {
        LockedStatusImage.ActiveSelf = !tierComplete;
        UnlockedStatusImage.ActiveSelf = tierComplete;
        UnlockedBackground.ActiveSelf = tierComplete;
        DisabledCanvasRewards.Alpha = tierComplete ? CompleteTierAlpha : IncompleteTierAlpha;
        RewardItem.ShowAll(Rewards, rewards);
    }
}
