/*
 * Alternates between waiting for a swipe and running the child, and does not fail by itself.
 */
namespace Pallmere.Game.World;

/// <summary>Runs its child at each swipe, until the child succeeds.</summary>
public sealed class SwipeableStateChart : BaseSwipeableStateChart
{
    public required BaseStateChart SwipedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = editor.State("WaitingForUserSwipe");
        init.Transition().Target(waiting);
        waiting.Entry(SetInteractable);
        waiting.Exit(SetInactive);
        // A failed child leads back to the waiting state, whose entry registers for swipes again.
        // Swipes during the child's run are not received, because the exit has unregistered the
        // handler.
        waiting.Event(OnSwipedEvent).Target(editor.State("SwipedState").NestWithResult(SwipedStateChart, success, waiting));
    }
}
