namespace Pallmere.Game.People;

public readonly record struct AiArrivedAtWorldObjectEvent(EntityId ReferenceId) : IMessage;

/// <summary>Published when a character couldn't reach the object, or when its work on the object failed or was aborted.</summary>
public readonly record struct AiAbortedInteractionEvent(EntityId ReferenceId) : IMessage;

/// <summary>Published before <see cref="AiAbortedInteractionEvent"/> if there is no path to the object.</summary>
public readonly record struct AiTargetUnreachableEvent(EntityId ReferenceId) : IMessage;

public readonly record struct AiInteractWithObjectBehaviourCompletedEvent(Vector3 InteractDirection, EntityId ReferenceId) : IMessage;

/// <summary>Something that a character does over several frames. It requests actions and reacts to their results.</summary>
public abstract class AbstractBehaviourLayerBehaviour
{
    public required BehaviourLayerData Data { get; init; }

    public BehaviourResult BehaviourStatus { get; protected set; }

    protected ActionLayer Actions => Data.ActionLayer;

    public void Start()
    {
        BehaviourStatus = BehaviourResult.InProgress;
        OnStart();
    }

    public void Update() => OnUpdate();

    public void End() => OnEnd();

    public void Abort()
    {
        BehaviourStatus = BehaviourResult.Aborted;
        OnAbort();
        OnEnd();
    }

    protected virtual void OnStart() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnEnd() { }

    protected virtual void OnAbort() { }

    protected bool IsWithin(float distance, Vector3 place) => AiUtils.IsAtPosition(Data.Transform.Position, place, distance);

    protected void EndWith(AbstractActionLayerAction action) => BehaviourStatus = action.ActionStatus switch
    {
        ActionResult.Succeeded => BehaviourResult.Completed,
        ActionResult.Failed => BehaviourResult.Failed,
        _ => BehaviourStatus,
    };
}
