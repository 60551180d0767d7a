namespace Pallmere.Game.Events;

/// <summary>
/// Controls timed stages. They run by their dates, or as a journey that begins for this player alone. An event has the id of its stage.
/// </summary>
public interface ITimedStageEventService : IStageEventService
{
    /// <summary>Whether the player has been on the stage. Joining the event isn't enough.</summary>
    bool HasTakenPart { get; }
}
