namespace Pallmere.Game.People;

/// <summary>Actions write their requests here. The movement layer reads the requests and clears them when they are done.</summary>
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

    /// <summary>The speed on a straight path, in units per second.</summary>
    public float TargetSpeed { get; set; } = 9;

    public float MinimumSpeed { get; set; } = 1;

    /// <summary>The speed of a turn on the spot, in degrees per second.</summary>
    public float TurnSpeed { get; set; } = 500;

    /// <summary>The angle in degrees at which a turn is complete.</summary>
    public float AngleThreshold { get; set; } = MinimumFloatPrecisionDegree;

    public NavMeshPath? TargetPath { get; set; }

    public bool IsNewPath { get; set; }

    public bool ShowMarker { get; set; }

    public Vector3 TargetPosition { get; set; }

    public bool HasTargetLookDirection { get; set; }

    public Vector3 TargetLookDirection { get; set; }

    public Key EquippedTool { get; set; }

    public Key Interaction { get; set; }

    /// <summary>Distinguishes two requests for the same interaction.</summary>
    public int InteractionCounter { get; set; }

    /// <summary>Called when an animation has ended.</summary>
    public Action<Key>? AnimatorStateListener { get; set; }

    public Vector3 LastPosition { get; set; }

    /// <summary>The vector from the character to its target in the previous frame.</summary>
    public Vector3 LastInputVector { get; set; }

    public EntityId TargetEntity { get; set; } = EntityId.Invalid;

    public bool ConstantlyFacesTarget { get; set; }

    /// <summary>The end of the current path, if it should be marked.</summary>
    public Vector3? MarkedDestination => ShowMarker && !IsNewPath && TargetPath?.Corners is [.., var last] ? last : null;
}
