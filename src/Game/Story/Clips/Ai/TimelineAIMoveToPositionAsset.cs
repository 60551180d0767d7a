/*
 * Holds the data of a move: where to go, whether to walk or teleport, and what to face afterwards.
 * ReturnToParkPosition overrides it all, because the behaviour then returns before it reads the
 * rest.
 */
namespace Pallmere.Game.Story;

/// <summary>Sends a character to an entity or a marker. The timeline doesn't wait until it arrives.</summary>
public sealed class TimelineAIMoveToPositionAsset : TimelineAIBehaviourAsset<TimelineAIMoveToPositionBehaviour>
{
    public EntityReference Target { get; init; }

    /// <summary>The offset for a position beside the target.</summary>
    public Vector3 TargetOffset { get; init; }
    public bool ReturnToParkPosition { get; init; }
    public bool TeleportToTarget { get; init; }
    public bool SetRotationWithTeleport { get; init; }
    /// <summary>
    /// This and TeleportTargetDistance are passed along with a walk. A move with TeleportToTarget
    /// doesn't read them.
    /// </summary>
    public float TeleportMinDistance { get; init; } = 15;
    public float TeleportTargetDistance { get; init; } = 5;
    public float SpeedModifier { get; init; } = 1;
    public bool FaceTargetAfterReachedPosition { get; init; }
    public EntityReference FaceTargetReference { get; init; }
    public bool FacePlayerAfterReachedPosition { get; init; }
    public bool FaceMarkerAfterReachedPosition { get; init; }
    public EntityReference FaceMarkerEntityReference { get; init; }
    /// <summary>
    /// This has no reference of its own. It leaves the target null, so that Face uses
    /// FaceTargetDirection.
    /// </summary>
    public bool FaceDirectionAfterReachedPosition { get; init; }

    public bool FaceAnyTargetAfterReachedPosition => FaceTargetAfterReachedPosition || FacePlayerAfterReachedPosition
        || FaceMarkerAfterReachedPosition || FaceDirectionAfterReachedPosition;

    public override void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) =>
        entitiesToPreload.UnionWith([NPCReference, Target, FaceTargetReference, FaceMarkerEntityReference]);
}
