namespace Pallmere.Game.Events;

/// <summary>What the HUD and the screens ask of any kind of scheduled event. An event that isn't there has an invalid id.</summary>
public interface IEventBaseService : IBaseService
{
    /// <summary>The one that the player has joined, until it is finished.</summary>
    ZoneEventTimeInfo ActiveEvent { get; }

    ZoneEventTimeInfo RunningEvent { get; }

    ZoneEventTimeInfo NextEvent { get; }

    UiViewType? StartScreen { get; set; }

    EventStatus GetCurrentStatus();

    bool IsEventFeatureFlagEnabled();

    bool IsEventFeatureUnlocked();

    bool ShouldOpenStartEventPopup();

    /// <summary>Opens the start screen for a player who asks for the event.</summary>
    /// <returns>False if he has joined already, or nothing runs.</returns>
    bool Invite();

    bool ShouldOpenEndEventPopup();

    bool ShouldOpenDailyEventRankingRewardPopup();

    /// <summary>
    /// Whether the player, who has joined meanwhile, asked to be led there. It serves one joining: switching the event off and on again
    /// moves nobody.
    /// </summary>
    bool TakeWishToEnter();

    bool HasActiveEvent();

    bool HasActiveRunningEvent();

    bool IsEventContainerLoaded();

    /// <summary>The running event's container is in the simulation when the activity completes.</summary>
    void LoadEventDataContainer(IStateChartDoActivity activity);

    /// <summary>For a jump of the clock: true if it has ended the joined event of that type; else the end is timed anew.</summary>
    bool ShouldHandleForwardTimeEvent(Key eventType);
}
