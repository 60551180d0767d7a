/*
 * Previews the next rewards of the placement when it receives its data, and offers two ways out.
 * Watching passes OnVideoWatched to the video service, which claims the reward through it, and
 * dismissing publishes the refusal and closes the view at once.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows the reward for watching the video of the balloon.</summary>
public sealed class VideoAdChestView : GameUiView
{
    [Install] public IVideoAdsService VideoAdsService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Button WatchAdButton = null!;
    [UiRef] public Button DismissChestButton = null!;
    [UiRef] public UiPooledItemsHandler RewardsContainer = null!;

    private EntityId _entityId;

    public override void SetInitialData(IUiData? data)
    {
        // Must be set before a button is used, since both handlers send this id.
        _entityId = ((EntityViewData)data!).EntityId;
        // Fragments get an "x" as their text, other rewards get none.
        RewardsContainer.Show(
            InfoService.Player.VideoAdsPlacementInfo.GetNextVideoAdWatchRewards(
                _entityId, TimeService.GetDateTimeNow(), usePeekRandom: true),
            static (RewardImageWithTooltip item, ZoneIntData reward) =>
                item.Set(reward, ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.FragmentType) ? "x" : ""));
    }

    protected override void OnLoaded()
    {
        WatchAdButton.Clicked.Add(() => VideoAdsService.ShowRewardedVideoAd(_entityId, OnVideoWatched));
        DismissChestButton.Clicked.Add(PublishDismissAction);
    }

    private void OnVideoWatched()
    {
        // The claim comes before the check, so it doesn't depend on the view still being open.
        VideoAdsService.ClaimWatchReward(_entityId);
        if (this.IsAlive() && IsOpen)
            CloseView();
    }

    private void PublishDismissAction()
    {
        VideoAdsService.PublishDismissVideoAdAction(_entityId);
        CloseView();
    }
}
