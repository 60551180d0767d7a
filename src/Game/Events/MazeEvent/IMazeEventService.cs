namespace Pallmere.Game.Events;

/// <summary>Controls the Corn Maze on the client.</summary>
public interface IMazeEventService : IEventBaseService
{
    /// <summary>Travels to the current maze, or tells the player why this isn't possible.</summary>
    void EnterActiveStage();
}
