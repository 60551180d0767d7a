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

/// <summary>Runs the golden pass, which has a schedule of its own, apart from the other events.</summary>
public interface IGoldenPassEventService : IBaseService
{
    /// <summary>None except while the player takes part in a season that runs.</summary>
    GoldenPassViewModel? GoldenPassViewModel { get; }

    bool IsEventFeatureUnlocked();
    bool ShouldOpenStartGoldenPassEventPopup();
    bool ShouldOpenEndGoldenPassEventPopup();
    bool HasActiveRunningEvent();
    GoldenPassEventStatus GetCurrentStatus();
    bool IsEventFeatureFlagEnabled();
    bool ShouldOpenGoldenPassMilestonePopup();
    bool ArePassesBuyable();
}
