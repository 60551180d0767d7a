/*
 * Turns swipes on an object into a chart event. Derived nodes call SetInteractable when they begin
 * to wait and SetInactive when they stop, and a swipe in between raises OnSwipedEvent.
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
        SwipeableObject.RegisterOnSwipe(TriggerInteraction);
    }

    protected void SetInactive()
    {
        SwipeableObject.Active = false;
        EnableColliders(false);
        // Must name the same method as the registration, or the handler would stay registered.
        SwipeableObject.UnregisterFromSwipe(TriggerInteraction);
    }

    private void TriggerInteraction()
    {
        // A swipe that the restriction service refuses is dropped, not kept for later.
        if (InputRestrictionService.Allows(SwipeableObject, isSwipingInteraction: true))
            StateChart.TriggerDelayed(OnSwipedEvent);
    }
}
