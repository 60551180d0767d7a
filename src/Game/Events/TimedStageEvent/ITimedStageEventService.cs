namespace Pallmere.Game.Events;

/// <summary>Runs timed stages, by their dates or as a journey that begins for this player alone. An event has its stage's id.</summary>
public interface ITimedStageEventService : IStageEventService
{
    /// <summary>Joining isn't enough: the player has been on the stage.</summary>
    bool HasTakenPart { get; }
}
