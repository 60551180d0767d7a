/*
 * These messages connect the parts of the video flow through the message hub. The mediator turns
 * callbacks of the advertising provider into the opened, closed, rewarded, error and loading
 * messages. The overlay uses several of them to time its cancel button, and the campaign view
 * waits for the message that the overlay has closed.
 */
namespace Pallmere.Game.Shop;

/// <summary>The provider's data about an advertisement that was shown.</summary>
public sealed record MediationImpressionData(
    string? AdNetwork = null,
    string? InstanceName = null,
    string? InstanceId = null,
    string? AdUnit = null,
    string? AuctionId = null,
    string? Placement = null,
    double? Revenue = null);

public readonly record struct VideoAdImpressionSuccessEvent(MediationImpressionData ImpressionData) : IMessage;

public readonly record struct TrackingVideoAdNotAvailableEvent(EntityId EntityId, string AdType, int VideoAdId, string Reason) : IMessage;

public readonly record struct TrackingVideoAdSeeEvent(
    EntityId EntityId, string AdType, int VideoAdId, string? Provider, DateTime LastAdWatchedTime) : IMessage;

public readonly record struct StartVideoAdRequest(EntityId EntityId, Action? AdWatchedSuccessCallback) : IMessage;

public readonly record struct VideoAdServiceReadyForAdRequests : IMessage;

public readonly record struct CloseVideoAdOverlayScreenEvent : IMessage;

/// <summary>
/// The flag decides the campaign view's next state: true leads to the reward pause, false back to
/// its choice.
/// </summary>
public readonly record struct VideoAdAndLoadingOverlayClosedEvent(bool SuccessfulWatch) : IMessage;

public readonly record struct MediationShowRewardedVideoAdEvent(string PlacementName) : IMessage;

public readonly record struct VideoAdsMediatorInitializedEvent : IMessage;

/// <summary>
/// The overlay acts only on true.
/// </summary>
public readonly record struct VideoAdLoadingStatusChangedEvent(bool VideoAdAvailable) : IMessage;

public readonly record struct VideoAdOpenedEvent : IMessage;

public readonly record struct VideoAdClosedEvent : IMessage;

public readonly record struct VideoAdRewardedEvent : IMessage;

public readonly record struct VideoAdErrorOccuredEvent(int ErrorCode) : IMessage;
