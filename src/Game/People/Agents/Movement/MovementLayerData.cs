namespace Pallmere.Game.People;

/// <summary>Which value of the animator's "Activity" plays which interaction.</summary>
public sealed class CharacterActivityMapping : ConfiguredAsset
{
    public readonly record struct Map(Key Activity, int Index);

    /// <summary>Work on an object: one round of the clip.</summary>
    public IReadOnlyList<Map> Mapping { get; init; } = [];

    /// <summary>Gestures: they go on until something else is asked for.</summary>
    public IReadOnlyList<Map> AnimationMapping { get; init; } = [];
}

/// <summary>Actions write their wishes here. The movement layer reads them, and clears them when they are done.</summary>
public sealed class MovementLayerData
{
    public const float MinimumFloatPrecisionDegree = 0.1f;

    public static readonly int ActivityHash = Animator.HashOf("Activity");
    public static readonly int VariantHash = Animator.HashOf("Variant");
    public static readonly int ForwardHash = Animator.HashOf("Forward");
    public static readonly int TurnHash = Animator.HashOf("Turn");

    public Transform Transform { get; set; } = null!;

    public AiAgentView AgentView { get; set; } = null!;

    public Animator Animator { get; set; } = null!;

    public NavMeshAgent NavMeshAgent { get; set; } = null!;

    public LookAtTargetController? LookAtTargetController { get; set; }

    public PickRandomLookAtTarget? PickRandomLookAtTarget { get; set; }

    public CharacterActivityMapping CharacterActivityMapping { get; set; } = null!;

    /// <summary>The activity for standing and running.</summary>
    public int DefaultAnimatorActivityIndex { get; set; }

    public int Variant { get; set; }

    /// <summary>Units a second, on a straight path.</summary>
    public float TargetSpeed { get; set; } = 9;

    public float MinimumSpeed { get; set; } = 1;

    /// <summary>Degrees a second, on the spot.</summary>
    public float TurnSpeed { get; set; } = 500;

    /// <summary>Degrees within which a turn counts as done.</summary>
    public float AngleThreshold { get; set; } = MinimumFloatPrecisionDegree;

    public NavMeshPath? TargetPath { get; set; }

    public bool IsNewPath { get; set; }

    public bool ShowMarker { get; set; }

    public Vector3 TargetPosition { get; set; }

    public bool HasTargetLookDirection { get; set; }

    public Vector3 TargetLookDirection { get; set; }

    public Key EquippedTool { get; set; }

    public Key Interaction { get; set; }

    /// <summary>Tells two requests for the same interaction apart.</summary>
    public int InteractionCounter { get; set; }

    /// <summary>Hears of every animation that ends.</summary>
    public Action<Key>? AnimatorStateListener { get; set; }

    public Vector3 LastPosition { get; set; }

    /// <summary>From the character to its target, a frame ago.</summary>
    public Vector3 LastInputVector { get; set; }

    public EntityId TargetEntity { get; set; } = EntityId.Invalid;

    public bool ConstantlyFacesTarget { get; set; }

    /// <summary>Where the path under way ends, if that is to be shown.</summary>
    public Vector3? MarkedDestination => ShowMarker && !IsNewPath && TargetPath?.Corners is [.., var last] ? last : null;
}
