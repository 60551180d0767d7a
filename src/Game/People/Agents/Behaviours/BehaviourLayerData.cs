namespace Pallmere.Game.People;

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
