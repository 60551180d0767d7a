/*
 * Gives the timer a function for the remaining time on opening and stops it on closing.
 */
namespace Pallmere.Game.Events;

/// <summary>Counts down to the end of the player's event while its screen is open.</summary>
public sealed class EventEndTimerView : MapEventPart
{
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef(Own = true)] public TimerWithColor Timer = null!;

    /// <summary>
    /// An event that the player has joined goes before one that is merely running, because their
    /// ends are asked for separately. Without either, the time is zero.
    /// </summary>
    protected override void OnOpening() => Timer.StartTimerUpdate(() =>
        EventType == Key.TimedStageEvent ? TimedStageEventService.ActiveEvent.EndTime - Now
        : Player.Events.HasActiveEvent(EventType) ? Player.Events.GetTimeUntilActiveEventEnd(EventType, Now)
        : Player.Events.TryGetRunningEvent(EventType, Now, out _) ? Player.Events.GetTimeUntilRunningEventEnd(EventType, Now)
        : TimeSpan.Zero);

    protected override void OnClosed() => Timer.StopTimerUpdate();
}
