namespace Pallmere.Game.Shop;

/// <summary>Plays videos with rewards, one at a time.</summary>
public interface IVideoAdsService : IBaseService
{
    /// <param name="adWatchedSuccessCallback">Called once when the video was watched to its end. The screen may have closed by
    /// then.</param>
    void ShowRewardedVideoAd(EntityId entityId, Action? adWatchedSuccessCallback);

    void AbortWaitingForVideoAd();

    /// <summary>Registers that the video was watched.</summary>
    void PublishVideoAdWatchedAction(EntityId entityId, EntityId productionBuildingId);

    void PublishDismissVideoAdAction(EntityId entityId);

    /// <summary>
    /// Shows the reward, and registers the video when the player takes it. If the server grants the reward, it is shown after the server's
    /// answer.
    /// </summary>
    void ClaimWatchReward(EntityId entityId);
}
