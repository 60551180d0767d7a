namespace Pallmere.Game.People;

public sealed class ControlLayerData
{
    public EntityId EntityId { get; set; } = EntityId.Invalid;

    public BehaviourLayer BehaviourLayer { get; set; } = null!;

    /// <summary>None until the character has been in the scene.</summary>
    public Transform? Transform { get; set; }

    public AiAgentStateChart? Character { get; set; }

    public NavMeshAgent NavMeshAgent => BehaviourLayer.Data.NavMeshAgent;

    public ActionLayerData Actions => BehaviourLayer.Data.ActionLayer.Data;

    public MovementLayerData Movement => Actions.MovementLayer.Data;
}

/// <summary>
/// The top layer of an agent, and all that the game sees of a character. Each command replaces the one before and returns at once. Its
/// activity is completed when it ends by itself, never when it is replaced.
/// </summary>
public abstract class AbstractControlLayer : ConfiguredAsset
{
    public ControlLayerData Data { get; } = new();

    /// <summary>The character has no place in the scene.</summary>
    public bool IsAbsent => Data.Transform?.SceneObject.IsAlive() != true;

    private BehaviourLayer Behaviours => Data.BehaviourLayer;

    public virtual void Start() { }

    public virtual void Update() { }

    public virtual void Stop() { }

    public Vector3 GetCurrentPosition() => Data.Transform!.Position;

    /// <summary>Shows or hides the character.</summary>
    public void SetCharacterActive(bool active) => Data.Character!.SetCharacterActive(active);

    /// <param name="referenceId">The object, for the messages.</param>
    /// <param name="position">Where to stand.</param>
    /// <param name="distance">How near is near enough.</param>
    /// <param name="teleportationDistance">The most that is walked; a warp covers the rest.</param>
    /// <param name="activity">Is completed on arrival.</param>
    public void MoveToObject(
        EntityId referenceId, Vector3 position, float distance, float? teleportationDistance, IStateChartDoActivity? activity) =>
        Behaviours.RequestMoveToObject(referenceId, position, distance, teleportationDistance, activity);

    public void WarpToObject(EntityId referenceId, Vector3 position, float distance, IStateChartDoActivity? activity) =>
        Behaviours.RequestWarpToObject(referenceId, position, distance, activity);

    /// <summary>A way longer than the teleport distance begins with a warp, which leaves the target distance to walk.</summary>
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

/// <summary>There is one, whoever the player's character is: the interaction queue holds it from stage to stage.</summary>
public sealed class PlayerControlLayer : AbstractControlLayer
{
    [Install] public ICharacterLocationService CharacterLocationService = null!;

    public override void Start() => Data.Actions.CharacterLocationService = CharacterLocationService;
}

/// <summary>Stands still, without even fidgeting.</summary>
[Spare]
public sealed class PassiveNpcControlLayer : AbstractControlLayer
{
    public override void Start() => Passive();
}

/// <summary>Does only what clips and charts tell it.</summary>
public sealed class TutorialNpcControlLayer : AbstractControlLayer;
