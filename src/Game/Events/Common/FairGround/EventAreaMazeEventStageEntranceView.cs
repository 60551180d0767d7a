/*
 * Enters the active maze event stage when its object is clicked.
 */
namespace Pallmere.Game.Events;

public sealed class EventAreaMazeEventStageEntranceView : EventEntranceView
{
    [Install] public IMazeEventService MazeEventService = null!;

    protected override void OnClicked() => MazeEventService.EnterActiveStage();
}
