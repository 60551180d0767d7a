namespace Pallmere.Game.World;

public abstract class BaseClickableStateChart : BaseInteractableStateChart
{
    /// <summary>
    /// The event for a click, shared by all nodes. It reaches the state of the object's chart that currently waits for a click.
    /// </summary>
    protected static readonly IStateChartEvent OnClickedEvent = StateChartFactory.CreateEvent("OnClickedEvent");

    public ClickableObject ClickableObject { get; private set; } = null!;

    public override void OnSerializedObjectChanged()
    {
        base.OnSerializedObjectChanged();
        ClickableObject = AddInteractable<ClickableObject>();
    }

    protected void SetInteractable()
    {
        ClickableObject.Active = true;
        EnableColliders(true);
        ClickableObject.RegisterOnClick(TriggerInteraction);
    }

    protected void SetInactive()
    {
        ClickableObject.Active = false;
        EnableColliders(false);
        ClickableObject.UnregisterFromClick(TriggerInteraction);
    }

    /// <summary>Adds the state in which the object can be clicked. It fails when the entity is removed.</summary>
    protected IStateChartStateEditor AddWaitingState(
        IStateChartEditor editor, StateChartEffectDelegate onClick, IStateChartVertexEditor clicked, IStateChartVertexEditor fail)
    {
        var waiting = editor.State("WaitingForUserClick");
        waiting.Entry(SetInteractable);
        waiting.Exit(SetInactive);
        waiting.Event(OnClickedEvent).Effect(onClick).Target(clicked);
        waiting.Event<EntityClickedEvent>(message => message.EntityId == EntityId).Effect(onClick).Target(clicked);
        waiting.Event<WorldObjectRemovedEvent>(IsCorrectEntity).Target(fail);
        return waiting;
    }

    protected virtual void TriggerInteraction()
    {
        if (!InputRestrictionService.Allows(ClickableObject, isSwipingInteraction: false))
            return;
        StateChart.TriggerDelayed(OnClickedEvent);
        MessageHub.Publish(new ClickedOnWorldObjectEvent(EntityId, ClickableObject.SceneObject));
    }
}
