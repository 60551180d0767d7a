namespace Pallmere.Game.People;

public enum BehaviourResult
{
    InProgress = 0,
    Completed = 1,
    Failed = 2,
    Aborted = 3,
}

public readonly record struct AiArrivedAtWorldObjectEvent(EntityId ReferenceId) : IMessage;

/// <summary>Published when a character couldn't reach the object, or when its work on the object failed or was aborted.</summary>
public readonly record struct AiAbortedInteractionEvent(EntityId ReferenceId) : IMessage;

/// <summary>Published before <see cref="AiAbortedInteractionEvent"/> if there is no path to the object.</summary>
public readonly record struct AiTargetUnreachableEvent(EntityId ReferenceId) : IMessage;

public readonly record struct AiInteractWithObjectBehaviourCompletedEvent(Vector3 InteractDirection, EntityId ReferenceId) : IMessage;

public sealed class BehaviourLayerData
{
    public IMessageHubService MessageHub { get; set; } = null!;

    public ActionLayer ActionLayer { get; set; } = null!;

    public Transform Transform { get; set; } = null!;

    public NavMeshAgent NavMeshAgent { get; set; } = null!;

    /// <summary>
    /// The random generator. Each character has its own; otherwise all would play their idle animations at the same time.
    /// </summary>
    public Random Random { get; set; } = new(0);

    /// <summary>The seconds between two idle animations.</summary>
    public float MinIdleTime { get; init; } = 10;

    /// <inheritdoc cref="MinIdleTime"/>
    public float MaxIdleTime { get; init; } = 16;

    public int IdleAnimationVariantCount { get; init; } = 3;

    public int CollectAnimationVariantCount { get; init; } = 2;

    public float WalkingSpeed { get; init; } = 4;

    public float RunningSpeed { get; init; } = 9;

    /// <summary>The character walks slowly if its target is nearer than this.</summary>
    public float WalkingThreshold { get; init; } = 0.5f;

    /// <summary>The character runs if its target is at least this far away.</summary>
    public float RunningThreshold { get; init; } = 1;

    /// <summary>The speed at which the character turns towards an object before it works on it, in degrees per second.</summary>
    public float TurningSpeed { get; init; } = 400;

    /// <summary>Whether the idle character turns towards the camera.</summary>
    public bool TurnsToViewer { get; init; }

    /// <summary>The duration of each of the two fades of a warp in seconds.</summary>
    public float WarpDuration { get; init; } = 0.25f;
}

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
