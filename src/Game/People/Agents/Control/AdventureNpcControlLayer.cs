/*
 * Keeps a companion near the player's character. Each update first gives way to queued actions,
 * cinematics and a walk that is still running, then puts the companion back on the navigation mesh
 * if it has left it, and otherwise lets Follow choose between walking, facing the player and
 * idling. The behaviours returned by the commands are kept so that a running one isn't requested
 * again. Start and Stop register and unregister the companion with the interaction queue.
 */
namespace Pallmere.Game.People;

/// <summary>Controls a companion. It follows the player's character, and turns towards it when it is near.</summary>
public sealed class AdventureNpcControlLayer : AbstractControlLayer
{
    private const float ReturnRadius = 2;
    private const float LastStretch = 5;
    private const float FacingThreshold = 10;

    /// <summary>
    /// This offset is added along the world's axes, so it doesn't turn with the player's character.
    /// </summary>
    private static readonly Vector3 BesidePlayer = new(-2, 0, 0);

    private MoveToPositionBehaviour? _moveToPositionBehaviour;
    private IdleBehaviour? _idleBehaviour;
    private FaceTargetBehaviour? _faceTargetBehaviour;

    public required IInteractionQueueService InteractionQueueService { get; init; }

    public required ICinematicService CinematicService { get; init; }

    public float MaxDistanceToPlayer { get; init; } = 10;

    /// <summary>The preferred distance from the position to which the player's character is moving.</summary>
    public float PreferredDistanceToPlayer { get; init; } = 3.5f;

    public float Tolerance { get; init; } = 2;

    public float TeleportDistance { get; init; } = 20;

    public float FacePlayerDistance { get; init; } = 2.5f;

    public float FacePlayerSpeed { get; init; } = 150;

    public override void Start() => InteractionQueueService.RegisterAdventureNpc(this);

    public override void Stop() => InteractionQueueService.UnregisterAdventureNpc(this);

    public override void Update()
    {
        if (InteractionQueueService.IsExecutingAction(this) || CinematicService.IsCinematicPlaying() || IsRunning(_moveToPositionBehaviour))
            return;
        _moveToPositionBehaviour = null;
        var player = InteractionQueueService.PlayerControlLayer;
        // Both characters must be in the scene, because GetCurrentPosition uses the transform
        // without a null check.
        if (IsAbsent || player.IsAbsent)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Main, $"NpcController for {GameIdMeta.GetName(Data.EntityId, nameof(EntityId))}"
                + " has no transform - Make sure to unregister the agent before the GameObject is destroyed");
        }
        else if (Data.NavMeshAgent.Enabled && !ReturnToGround(player))
        {
            Follow(player);
        }
    }

    private static bool IsRunning(AbstractBehaviourLayerBehaviour? behaviour) => behaviour?.BehaviourStatus == BehaviourResult.InProgress;

    /// <summary>
    /// Returns true only if a teleport was requested, and Follow is then skipped for this update.
    /// If the companion is on the mesh, or no ground is found beside the player, the result is
    /// false and Follow runs.
    /// </summary>
    private bool ReturnToGround(AbstractControlLayer player)
    {
        if (Data.NavMeshAgent.IsOnNavMesh
            || !AiUtils.FindPositionOnNavMesh(player.GetCurrentPosition() + BesidePlayer, ReturnRadius, out var ground))
        {
            return false;
        }

        TeleportToPosition(ground);
        return true;
    }

    private void Follow(AbstractControlLayer player)
    {
        var distance = Vector3.Distance(GetCurrentPosition(), player.GetCurrentPosition());
        // With the default values, a distance of 12 starts a walk, 6 leads to idling, and 2 makes
        // the companion face the player. Exactly 10 still counts as near enough.
        if (distance > MaxDistanceToPlayer)
        {
            // The distance is measured to where the player's character is, but the goal is sought
            // around the place it is heading for, so the companion doesn't run after an old
            // position. If no place is found, nothing is requested and the next update tries
            // again.
            if (AiUtils.FindValidTargetPositionInRadius(
                Data.NavMeshAgent, GetCurrentPosition(), player.Data.Movement.TargetPosition, PreferredDistanceToPlayer, Tolerance,
                out var target))
            {
                _moveToPositionBehaviour = MoveToPosition(target, false, 1, TeleportDistance, LastStretch);
            }
        }
        else if (distance < FacePlayerDistance)
        {
            // Facing is constant, so one request lasts while the player stays near. Asking again
            // in each update would keep restarting the turn.
            if (!IsRunning(_faceTargetBehaviour))
                _faceTargetBehaviour = FaceTarget(player.Data.Transform!, FacingThreshold, FacePlayerSpeed, true, default, null);
        }
        else if (!IsRunning(_idleBehaviour))
        {
            _idleBehaviour = Idle();
        }
    }
}
