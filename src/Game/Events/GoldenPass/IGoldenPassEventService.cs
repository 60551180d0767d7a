namespace Pallmere.Game.Events;

public enum GoldenPassEventStatus
{
    NoEvent = 0,
    EventScheduled = 1,
    EventAnnounced = 2,
    EventRunning = 3,
    EventActive = 4,
    EventEnded = 5,
    EventDisabled = 6,
}

/// <summary>Controls the golden pass, which has its own schedule and isn't one of the scheduled events.</summary>
public interface IGoldenPassEventService : IBaseService
{
    /// <summary>The state that the pass's screen shows, or null unless the player takes part in a running season.</summary>
    GoldenPassViewModel? GoldenPassViewModel { get; }

    bool IsEventFeatureUnlocked();
    bool ShouldOpenStartGoldenPassEventPopup();

    /// <inheritdoc cref="IEventBaseService.ShouldInviteUnasked"/>
    bool ShouldInviteUnasked();
    bool ShouldOpenEndGoldenPassEventPopup();
    bool HasActiveRunningEvent();
    GoldenPassEventStatus GetCurrentStatus();
    bool IsEventFeatureFlagEnabled();
    bool ShouldOpenGoldenPassMilestonePopup();
    bool ArePassesBuyable();
}
