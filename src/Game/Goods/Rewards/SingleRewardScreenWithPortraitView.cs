namespace Pallmere.Game.Goods;

/// <summary>
/// Shows one reward with the player's own figure, who is happy about it. If there are several rewards, only the first is shown.
/// </summary>
public sealed class SingleRewardScreenWithPortraitView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMainHudService MainHudService = null!;

    [UiRef] public Button ClaimButton = null!;
    [UiRef] public RewardImageWithTooltip ItemReward = null!;
    [UiRef] public PlayerVisualizationView PlayerPortrait = null!;

    public int PlayerAnimationActivity = 5;

    private Action? _claimRewardCallback;

    public override void SetInitialData(IUiData? data)
    {
        var screen = data as RewardScreenViewData? ?? MainHudService.PopNextReward();
        _claimRewardCallback = screen.ClaimCallback;
        ItemReward.SceneObject.ActiveSelf = screen.Rewards.Count > 0;
        if (screen.Rewards is [var first, ..])
            ItemReward.Set(first);

        PlayerPortrait.OpenView(InfoService.Player.Customization.Customization);
        PlayerPortrait.TriggerActivity(PlayerAnimationActivity);
    }

    protected override void OnLoaded() => ClaimButton.Clicked.Add(OnClaimRewardClicked);

    private void OnClaimRewardClicked()
    {
        // The callback is copied first, because closing may show the next reward on this very screen.
        var claim = _claimRewardCallback;
        _claimRewardCallback = null;
        CloseView();
        claim?.Invoke();
    }
}
