namespace Pallmere.Game.People;

public class MoveToObjectBehaviour : TravelBehaviour
{
    /// <summary>How much farther away than requested the character may have to stand.</summary>
    public const float Tolerance = 0.5f;

    public EntityId ReferenceId { get; set; }

    /// <summary>The distance at which the character has arrived.</summary>
    public float Distance { get; set; }

    public float? TeleportationDistance { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        if (IsWithin(Distance, TargetPosition))
            BehaviourStatus = BehaviourResult.Completed;
        else
            SetOff();
    }

    protected virtual void SetOff()
    {
        if (AiUtils.FindValidTargetPositionInRadius(
            Data.NavMeshAgent, Data.Transform.Position, TargetPosition, Distance, Tolerance, out var standpoint))
        {
            MovementPosition = standpoint;
            if (TeleportationDistance is { } longestWalk)
                WalkOrWarp(longestWalk, longestWalk);
            else
                Walk();
        }
        else
        {
            WarpOntoTarget();
        }
    }

    /// <summary>Moves the character past all obstacles, but never into water or thickets.</summary>
    protected void WarpOntoTarget()
    {
        if (!AiUtils.FindPositionOnNavMesh(TargetPosition, Distance + Tolerance, out var ground))
        {
            BehaviourStatus = BehaviourResult.Failed;
            return;
        }

        MovementPosition = ground;
        Warp(ground, Data.Transform.Rotation);
    }

    protected override void OnUpdate()
    {
        if (IsWarping)
            return;
        if (IsWithin(Distance, MovementPosition))
            BehaviourStatus = BehaviourResult.Completed;
        else
            KeepWalking();
    }

    protected override void OnEnd()
    {
        // A listener may start the next request, which reuses this object with another target.
        var status = BehaviourStatus;
        var target = ReferenceId;
        if (status == BehaviourResult.Failed)
            Data.MessageHub.Publish(new AiTargetUnreachableEvent(target));
        if (status == BehaviourResult.Completed)
            Data.MessageHub.Publish(new AiArrivedAtWorldObjectEvent(target));
        else
            Data.MessageHub.Publish(new AiAbortedInteractionEvent(target));
    }

    protected override MoveToPositionAction RequestWalk(float speed, NavMeshPath? path) =>
        Actions.RequestMoveToPosition(MovementPosition, speed, true, path);
}
