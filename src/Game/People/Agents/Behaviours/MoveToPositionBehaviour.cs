/*
 * Brings the character to a position, walking if the path is no longer than
 * TeleportationMinDistance and otherwise trying to warp closer first. OnStart settles on a
 * reachable target and requests the first action, and OnUpdate lets a warp finish before
 * KeepWalking takes over.
 */
namespace Pallmere.Game.People;

public sealed class MoveToPositionBehaviour : TravelBehaviour
{
    public float TeleportationMinDistance { get; set; } = 15;

    public float TeleportationTargetDistance { get; set; } = 5;

    public float SearchRadius { get; set; }

    public bool ShowMovementMarker { get; set; }

    public float SpeedModifier { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        if (!AiUtils.FindValidTargetPosition(TargetPosition, Data.NavMeshAgent, SearchRadius, out var reachable, tryClosestEdge: true))
        {
            BehaviourStatus = BehaviourResult.Failed;
            return;
        }

        // WalkOrWarp measures from MovementPosition, so this must be set before the call.
        MovementPosition = TargetPosition = reachable;
        WalkOrWarp(TeleportationMinDistance, TeleportationTargetDistance);
    }

    protected override void OnUpdate()
    {
        if (!IsWarping)
            KeepWalking();
    }

    protected override MoveToPositionAction RequestWalk(float speed, NavMeshPath? path) =>
        Actions.RequestMoveToPosition(MovementPosition, speed * SpeedModifier, ShowMovementMarker, path);
}
