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

/// <summary>Waits for a click, then runs its child.</summary>
public sealed class ClickableStateChart : BaseClickableStateChart
{
    public required BaseStateChart ClickedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var clicked = editor.State("ClickedState").NestWithResult(ClickedStateChart, success, fail);
        init.Transition().Target(AddWaitingState(editor, TriggerFeedback, clicked, fail));
    }

    private void TriggerFeedback() => ClickableObject.TriggerWobble();
}

/// <summary>Succeeds when the object is clicked or selected, and leaves it selected.</summary>
public sealed class WaitForClickStateChart : BaseClickableStateChart
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <summary>
    /// Whether the camera moves to the object. This is off where a second click pays: that click can follow at once, and the object must
    /// not have moved away under the pointer.
    /// </summary>
    public bool BringsIntoView { get; init; } = true;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = AddWaitingState(editor, SelectObject, success, fail);
        waiting.Event<WorldObjectSelectedEvent>(message => message.EntityId == EntityId).Effect(SelectObject).Target(success);
        init.Transition().Target(waiting);
    }

    private void SelectObject() => WorldObjectSelectionService.SelectGameWorldObject(EntityId, BringsIntoView);
}

/// <summary>Lets the player pick up the object while its child runs.</summary>
public sealed class MoveModeColliderStateChart : BaseClickableStateChart
{
    public required BaseStateChart CreatedColliderStateChart { get; init; }

    protected override string GetLayerName() => RayCastService.ClickableMoveModeLayerName;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var created = editor.State("CreatedCollider");
        init.Transition().Target(created);
        created.Entry(SetInteractable);
        created.Entry(WorldObject.UnblockWaitForView);
        created.NestWithResult(CreatedColliderStateChart, success, fail);
        created.Exit(SetInactive);
    }
}

/// <summary>Answers clicks with a wobble and blocks clicks on things behind the object, until it is aborted.</summary>
public sealed class BlockClickStateChart : BaseClickableStateChart
{
    protected override void TriggerInteraction() { }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var block = editor.State("BlockClick");
        init.Transition().Target(block);
        block.Entry(SetInteractable);
        block.Exit(SetInactive);
    }
}
