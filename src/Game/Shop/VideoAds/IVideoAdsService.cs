namespace Pallmere.Game.Shop;

/// <summary>Plays videos for rewards.</summary>
public interface IVideoAdsService : IBaseService
{
    /// <param name="adWatchedSuccessCallback">Called only when the video was watched to its end.</param>
    void ShowRewardedVideoAd(EntityId entityId, Action? adWatchedSuccessCallback);

    /// <summary>Credits the video.</summary>
    void PublishVideoAdWatchedAction(EntityId entityId, EntityId productionBuildingId);
}

public readonly record struct VideoAdAndLoadingOverlayClosedEvent(bool SuccessfulWatch) : IMessage;
