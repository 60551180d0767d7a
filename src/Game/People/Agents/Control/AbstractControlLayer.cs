namespace Pallmere.Game.People;

public sealed class ControlLayerData
{
    public EntityId EntityId { get; set; } = EntityId.Invalid;

    public BehaviourLayer BehaviourLayer { get; set; } = null!;

    /// <summary>The character's position, or null if the character has never been in the scene.</summary>
    public Transform? Transform { get; set; }

    public AiAgentStateChart? Character { get; set; }

    public NavMeshAgent NavMeshAgent => BehaviourLayer.Data.NavMeshAgent;

    public ActionLayerData Actions => BehaviourLayer.Data.ActionLayer.Data;

    public MovementLayerData Movement => Actions.MovementLayer.Data;
}

/// <summary>
/// The top layer of an agent, and the only one that the rest of the game uses. Each command replaces the previous one and returns at once.
/// The activity of a command is completed when the command ends by itself, but not when it is replaced.
/// </summary>
public abstract class AbstractControlLayer : ConfiguredAsset
{
    public ControlLayerData Data { get; } = new();

    /// <summary>Whether the character isn't in the scene.</summary>
    public bool IsAbsent => Data.Transform?.SceneObject.IsAlive() != true;

    private BehaviourLayer Behaviours => Data.BehaviourLayer;

    public virtual void Start() { }

    public virtual void Update() { }

    public virtual void Stop() { }

    public Vector3 GetCurrentPosition() => Data.Transform!.Position;

    /// <summary>Shows or hides the character.</summary>
    public void SetCharacterActive(bool active) => Data.Character!.SetCharacterActive(active);

    /// <param name="referenceId">The object that messages will mention.</param>
    /// <param name="position">The position where the character should stand.</param>
    /// <param name="distance">The distance from the position at which the character has arrived.</param>
    /// <param name="teleportationDistance">The maximum distance to walk. If the path is longer, the character warps first.</param>
    /// <param name="activity">The activity that is completed on arrival.</param>
    public void MoveToObject(
        EntityId referenceId, Vector3 position, float distance, float? teleportationDistance, IStateChartDoActivity? activity) =>
        Behaviours.RequestMoveToObject(referenceId, position, distance, teleportationDistance, activity);

    public void WarpToObject(EntityId referenceId, Vector3 position, float distance, IStateChartDoActivity? activity) =>
        Behaviours.RequestWarpToObject(referenceId, position, distance, activity);

    /// <summary>
    /// Moves the character to a position. If the path is longer than the teleport distance, the character warps first and then walks the
    /// target distance.
    /// </summary>
    public MoveToPositionBehaviour MoveToPosition(
        Vector3 position, bool showMovementMarker, float speedModifier, float teleportDistance, float teleportTargetDistance) =>
        Behaviours.RequestMoveToPosition(
            position, showMovementMarker, BehaviourLayer.SearchRadius, speedModifier, teleportDistance, teleportTargetDistance);

    public void TeleportToPosition(Vector3 position) => Behaviours.RequestTeleportToPosition(position);

    public FaceTargetBehaviour FaceTarget(
        Transform target, float angleThreshold, float speed, bool constantlyFaceTarget, Vector3 eulerOffset,
        IStateChartDoActivity? activity) =>
        Behaviours.RequestFaceTarget(target, angleThreshold, speed, constantlyFaceTarget, eulerOffset, activity);

    public void FaceDirection(
        Vector3 targetDirection, float angleThreshold, float speed, bool constantlyFaceTarget, IStateChartDoActivity? activity) =>
        Behaviours.RequestFaceDirection(targetDirection, angleThreshold, speed, constantlyFaceTarget, activity);

    public void StopMovement() => Behaviours.RequestStopMovement();

    public void InteractWithObject(
        Key interactionType, Key tool, WorldObjectComponent worldObjectComponent, Vector3 direction, IStateChartDoActivity? activity) =>
        Behaviours.RequestInteractWithObject(interactionType, tool, worldObjectComponent.EntityId, direction, activity);

    public void InteractWithObject(
        Key interactionType, Key tool, WorldObjectComponent worldObjectComponent, IStateChartDoActivity? activity) =>
        InteractWithObject(
            interactionType, tool, worldObjectComponent, (worldObjectComponent.Transform.Position - GetCurrentPosition()) with { Y = 0 },
            activity);

    public void PlayInteractionAnimation(
        Key animationInteraction, int variant, Key tool, Vector3 direction, IStateChartDoActivity? activity) =>
        Behaviours.RequestPlayInteractionAnimation(animationInteraction, variant, tool, direction, activity);

    public void Passive() => Behaviours.RequestPassive();

    public IdleBehaviour Idle() => Behaviours.RequestIdle();

    public void IdleInArea(Vector3 position, float radius, float minIdleDuration, float maxIdleDuration) =>
        Behaviours.RequestIdleInArea(position, radius, minIdleDuration, maxIdleDuration);

    public void AbortBehaviour()
    {
        if (!IsAbsent)
            Behaviours.RequestAbortBehaviour();
    }
}

/// <summary>Controls a character that stands still and plays no idle animations.</summary>
[Spare]
public sealed class PassiveNpcControlLayer : AbstractControlLayer
{
    public override void Start() => Passive();
}

/// <summary>Controls a character that only cinematics and charts move.</summary>
public sealed class TutorialNpcControlLayer : AbstractControlLayer;
