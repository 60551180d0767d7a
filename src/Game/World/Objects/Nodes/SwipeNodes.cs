/*
 * Turns swipes on an object into a state chart event. The base class adds the SwipeableObject and
 * switches it, the colliders and the swipe callback on and off together. The derived chart does
 * this on entry to and exit from its waiting state, so it listens for swipes only there. An
 * allowed swipe raises OnSwipedEvent, which starts the child.
 */
namespace Pallmere.Game.World;

public abstract class BaseSwipeableStateChart : BaseInteractableStateChart
{
    protected static readonly IStateChartEvent OnSwipedEvent = StateChartFactory.CreateEvent("OnSwipedEvent");

    public SwipeableObject SwipeableObject { get; private set; } = null!;

    public override void OnSerializedObjectChanged()
    {
        base.OnSerializedObjectChanged();
        SwipeableObject = AddInteractable<SwipeableObject>();
    }

    protected void SetInteractable()
    {
        SwipeableObject.Active = true;
        EnableColliders(true);
        // Pair this with SetInactive, which unregisters the same method.
        SwipeableObject.RegisterOnSwipe(TriggerInteraction);
    }

    protected void SetInactive()
    {
        SwipeableObject.Active = false;
        EnableColliders(false);
        SwipeableObject.UnregisterFromSwipe(TriggerInteraction);
    }

    private void TriggerInteraction()
    {
        // A swipe that the restrictions refuse is dropped, and the chart goes on waiting.
        if (InputRestrictionService.Allows(SwipeableObject, isSwipingInteraction: true))
            StateChart.TriggerDelayed(OnSwipedEvent);
    }
}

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
        // The child's failure leads back to waiting instead of to fail, which runs SetInteractable
        // again for the next swipe.
        waiting.Event(OnSwipedEvent).Target(editor.State("SwipedState").NestWithResult(SwipedStateChart, success, waiting));
    }
}
