/*
 * Keeps the controls of one goal row in step with its state, which subclasses supply through the
 * abstract methods. SetInitialData stores the data and the screen type, then draws the row for the
 * first time; after that, the messages that a subclass registers with RefreshOn redraw it. Those
 * subscriptions end when the row is disabled, so subclasses register them again in OnEnabled.
 */
namespace Pallmere.Game.Story;

/// <summary>A row with a bar. Its goal is in progress, can be claimed, or has been claimed.</summary>
public abstract class BaseProgressionItem<TData> : Component
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Title = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public Label RewardAmount = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public Button RewardClaimButton = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public SceneObject ClaimedTick = null!;

    private UiViewType _mainViewType = null!;

    public TData Data { get; private set; } = default!;

    public void SetInitialData(TData data, UiViewType mainViewType)
    {
        // Data has to be stored before UpdateProgress, because the subclasses' methods read it.
        Data = data;
        _mainViewType = mainViewType;
        UpdateProgress();
    }

    /// <returns>Whether there is a place to which the player can be led.</returns>
    protected abstract bool ShowGuidance();

    protected abstract void OnClaim();

    protected abstract bool IsItemClaimed();

    protected abstract (int Current, int Total) GetRewardProgress();

    protected virtual void UpdateProgress()
    {
        var isClaimed = IsItemClaimed();
        // Stays false for a claimed row, whose progress isn't asked for, so only the tick remains.
        // At 3 of 5 the bar and the guidance button show; at 5 of 5 the claim button replaces the
        // guidance button.
        var isReached = false;
        if (!isClaimed)
        {
            var (current, total) = GetRewardProgress();
            RewardProgress.ShowCount(current, total);
            isReached = current >= total;
        }

        RewardProgress.SceneObject.ActiveSelf = !isClaimed;
        GuidanceButton.SceneObject.ActiveSelf = !isClaimed && !isReached;
        RewardClaimButton.SceneObject.ActiveSelf = isReached;
        ClaimedTick.ActiveSelf = isClaimed;
    }

    protected void RefreshOn<T>() where T : IMessage => MessageHub.Subscribe<T>(_ => UpdateProgress(), this);

    protected void CloseScreen() => MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(_mainViewType));

    protected override void OnCreated()
    {
        RewardClaimButton.Clicked.Add(OnClaim);
        GuidanceButton.Clicked.Add(() =>
        {
            // The screen stays open if there is nowhere to lead the player.
            if (ShowGuidance())
                CloseScreen();
        });
    }

    protected override void OnDisabled() => MessageHub.UnsubscribeAll(this);
}
