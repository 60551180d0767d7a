namespace Pallmere.Game.Shop;

/// <summary>While the wagon is closed, it counts down to its next video.</summary>
public sealed class PotionWagonView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    public required Animator Animator { get; init; }

    public required SceneObject TimerPanel { get; init; }

    public required TimerWithColor Timer { get; init; }

    public void SetOpen(bool isOpen)
    {
        Animator.SetBool("IsActive", isOpen);
        StopTimer();
        TimerPanel.ActiveSelf =
            !isOpen && InfoService.Player.VideoAdsPlacementInfo.IsVideoAdsFeatureUnlockedAndEnabled(
                ZoneTypeNames.Key.AdCampaignVideoAdFeature);
        if (TimerPanel.ActiveSelf)
            Timer.StartTimerUpdate(GetTimeToNextVideoAd);
    }

    public void StopTimer() => Timer.StopTimerUpdate();

    private TimeSpan GetTimeToNextVideoAd() =>
        InfoService.Player.VideoAdsInfo.GetTimeToNextPossibleAdWatch(EntityIdConstants.PotionWagon, TimeService.GetDateTimeNow());
}
