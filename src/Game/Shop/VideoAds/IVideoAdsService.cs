namespace Pallmere.Game.Shop;

/// <summary>Plays videos for rewards, one at a time.</summary>
public interface IVideoAdsService : IBaseService
{
    /// <param name="adWatchedSuccessCallback">Called once, when the video was watched to its end. Its screen may be gone by then.</param>
    void ShowRewardedVideoAd(EntityId entityId, Action? adWatchedSuccessCallback);

    void AbortWaitingForVideoAd();

    /// <summary>Credits the video.</summary>
    void PublishVideoAdWatchedAction(EntityId entityId, EntityId productionBuildingId);

    void PublishDismissVideoAdAction(EntityId entityId);

    /// <summary>Shows the reward and credits the video when it is taken. Where the server pays, the reward follows its answer.</summary>
    void ClaimWatchReward(EntityId entityId);
}
