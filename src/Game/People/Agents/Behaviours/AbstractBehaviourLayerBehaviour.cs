namespace Pallmere.Game.People;

public enum BehaviourResult
{
    InProgress = 0,
    Completed = 1,
    Failed = 2,
    Aborted = 3,
}

public readonly record struct AiArrivedAtWorldObjectEvent(EntityId ReferenceId) : IMessage;

/// <summary>The way to the object, or the work on it, has failed or was broken off.</summary>
public readonly record struct AiAbortedInteractionEvent(EntityId ReferenceId) : IMessage;

/// <summary>Comes before the abort when there is no way to the object.</summary>
public readonly record struct AiTargetUnreachableEvent(EntityId ReferenceId) : IMessage;

public readonly record struct AiInteractWithObjectBehaviourCompletedEvent(Vector3 InteractDirection, EntityId ReferenceId) : IMessage;

public sealed class BehaviourLayerData
{
    public IMessageHubService MessageHub { get; set; } = null!;

    public ActionLayer ActionLayer { get; set; } = null!;

    public Transform Transform { get; set; } = null!;

    public NavMeshAgent NavMeshAgent { get; set; } = null!;

    /// <summary>Each character has its own, or all would fidget in step.</summary>
    public Random Random { get; set; } = new(0);

    /// <summary>Seconds between two idle animations.</summary>
    public float MinIdleTime { get; init; } = 10;

    /// <inheritdoc cref="MinIdleTime"/>
    public float MaxIdleTime { get; init; } = 16;

    public int IdleAnimationVariantCount { get; init; } = 3;

    public int CollectAnimationVariantCount { get; init; } = 2;

    public float WalkingSpeed { get; init; } = 4;

    public float RunningSpeed { get; init; } = 9;

    /// <summary>To a goal that is nearer than this the character walks.</summary>
    public float WalkingThreshold { get; init; } = 0.5f;

    /// <summary>From this distance on it runs.</summary>
    public float RunningThreshold { get; init; } = 1;

    /// <summary>Degrees a second, towards an object to work on.</summary>
    public float TurningSpeed { get; init; } = 400;

    /// <summary>At rest it shows the player its face.</summary>
    public bool TurnsToViewer { get; init; }

    /// <summary>Seconds for each of the two fades around a warp.</summary>
    public float WarpDuration { get; init; } = 0.25f;
}

/// <summary>A goal that may take many frames. It asks for actions and watches how they end.</summary>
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
