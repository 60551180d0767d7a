namespace Pallmere.Game.Events;

/// <summary>What the HUD and screens need from every kind of scheduled event. An event that doesn't exist has an invalid id.</summary>
public interface IEventBaseService : IBaseService
{
    /// <summary>The event that the player has joined and not finished yet.</summary>
    ZoneEventTimeInfo ActiveEvent { get; }

    ZoneEventTimeInfo RunningEvent { get; }

    ZoneEventTimeInfo NextEvent { get; }

    /// <summary>The key of the event's name.</summary>
    string EventName { get; set; }

    UiViewType? StartScreen { get; set; }

    EventStatus GetCurrentStatus();

    bool IsEventFeatureFlagEnabled();

    bool IsEventFeatureUnlocked();

    bool ShouldOpenStartEventPopup();

    /// <summary>Whether the start screen opens by itself. An event that ends soon could hardly be played any more.</summary>
    bool ShouldInviteUnasked();

    /// <summary>Opens the start screen for a player who has asked for the event.</summary>
    /// <returns>False if the player has joined already, or no event is running.</returns>
    bool Invite();

    bool ShouldOpenEndEventPopup();

    bool ShouldOpenDailyEventRankingRewardPopup();

    /// <summary>
    /// Whether the player asked to be led to the event when joining it. This is true only once for each event that is joined, so switching
    /// the event off and on moves nobody.
    /// </summary>
    bool TakeWishToEnter();

    bool HasActiveEvent();

    bool HasActiveRunningEvent();

    /// <summary>
    /// Whether the player's event is over, but not finished. Its end opens by itself as soon as the server has sent the places.
    /// </summary>
    bool IsEndAwaited();

    bool IsEventContainerLoaded();

    /// <summary>Loads the container of the running event. The activity completes when the simulation has it.</summary>
    void LoadEventDataContainer(IStateChartDoActivity activity);

    /// <summary>
    /// Handles a jump of the clock. Returns true if this has ended the joined event of that type; otherwise the timer for its end starts
    /// again.
    /// </summary>
    bool ShouldHandleForwardTimeEvent(Key eventType);
}
