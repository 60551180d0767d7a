namespace Pallmere.Game.Events;

public class BaseEventServiceState : IServiceData
{
    public DailyRankingEventModule? DailyRankingEventModule;
    public EndRankingEventModule? EndRankingEventModule;
    public IStateChart Statemachine = null!;

    /// <summary>The timer for the announcement, the start or the end. There is only one at a time.</summary>
    public TimedTask TimedTask;
    public TimedTask NextEventDayTask;
    public EventStatus Status;

    /// <summary>Whether the player has asked to join and the simulation hasn't answered yet.</summary>
    public bool IsJoining;

    /// <summary>Whether the last request to join also asked to travel to the event.</summary>
    public bool WantsToEnter;
    public bool IsLoadingScreenOpen;
}
