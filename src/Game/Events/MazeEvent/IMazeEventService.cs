namespace Pallmere.Game.Events;

/// <summary>Runs the maze event.</summary>
public interface IMazeEventService : IEventBaseService
{
    /// <summary>Travels to the current maze, or says why not.</summary>
    void EnterActiveStage();
}
