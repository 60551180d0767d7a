/*
 * Moves a character to a position or an object by walking, by warping, or by warping and then
 * walking the rest. TravelBehaviour holds the current warp and walk actions and chooses between
 * them, while its subclasses first find a MovementPosition and supply the walk through
 * RequestWalk. Their OnUpdate waits until a warp is over and then lets KeepWalking start a walk or
 * follow the one under way. The object behaviours also publish the result when they end.
 */
namespace Pallmere.Game.People;

/// <summary>Moves the character to a place. It walks, and if the path is long, it warps first.</summary>
public abstract class TravelBehaviour : AbstractBehaviourLayerBehaviour
{
    private readonly NavMeshPath _path = new();
    private WarpToPositionAction? _warpAction;
    private MoveToPositionAction? _moveAction;

    public Vector3 TargetPosition { get; set; }

    /// <summary>The place to which the character really moves, because it can stand there.</summary>
    protected Vector3 MovementPosition { get; set; }

    /// <summary>
    /// Without a requested warp this is false, because a null action has no status that could
    /// match.
    /// </summary>
    protected bool IsWarping => _warpAction?.ActionStatus == ActionResult.InProgress;

    protected override void OnStart()
    {
        // The same object can be started again, and an action left from the last run would be
        // taken for the current one.
        _warpAction = null;
        _moveAction = null;
    }

    protected abstract MoveToPositionAction RequestWalk(float speed, NavMeshPath? path);

    protected void Walk(NavMeshPath? path = null) => _moveAction = RequestWalk(AiUtils.CalculateTargetSpeed(MovementPosition, Data), path);

    protected void Warp(Vector3 position, Quaternion rotation) =>
        _warpAction = Actions.RequestWarpToPosition(position, rotation, Data.WarpDuration);

    /// <param name="longestWalk">The maximum length of a path without a warp.</param>
    /// <param name="lastStretch">The distance that remains to be walked after the warp.</param>
    protected void WalkOrWarp(float longestWalk, float lastStretch)
    {
        var agent = Data.NavMeshAgent;
        // The straight-line check comes first because no path can be shorter, which spares the
        // path search for distant targets. The path found is handed on to the walk. With limits of
        // 15 and 5, a path of 12 is walked, while one of 40 leads to a warp that leaves about 5 to
        // walk.
        if (IsWithin(longestWalk, MovementPosition)
            && AiUtils.HasPathWithinDistance(Data.Transform.Position, MovementPosition, longestWalk, _path))
        {
            Walk(_path);
        }
        else if (AiUtils.FindValidWarpPosition(agent, MovementPosition, lastStretch, out var position, out var rotation))
        {
            // No walk is requested yet. _moveAction stays null, so KeepWalking starts the last
            // stretch once the warp is over.
            Warp(position, rotation);
        }
        else
        {
            // With no place to warp to, the character walks, however long the path is.
            Walk();
        }
    }

    protected void KeepWalking()
    {
        if (_moveAction == null)
            Walk();
        else
            EndWith(_moveAction);
    }
}

public sealed class MoveToPositionBehaviour : TravelBehaviour
{
    public float TeleportationMinDistance { get; set; } = 15;

    public float TeleportationTargetDistance { get; set; } = 5;

    public float SearchRadius { get; set; }

    public bool ShowMovementMarker { get; set; }

    /// <summary>
    /// Multiplies the walking speed. It starts at 0, so it must be set before the behaviour starts.
    /// </summary>
    public float SpeedModifier { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        if (!AiUtils.FindValidTargetPosition(TargetPosition, Data.NavMeshAgent, SearchRadius, out var reachable, tryClosestEdge: true))
        {
            BehaviourStatus = BehaviourResult.Failed;
            return;
        }

        // From here on the target is the reachable place, which can differ from the one the caller
        // gave.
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
            // Without a TeleportationDistance, the length of the path never causes a warp. With
            // one, the value is both the longest walk and the stretch left after a warp: for 8, a
            // path of 30 is cut to about 8.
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
        // The search reaches as far from the target as a standpoint may lie: with Distance 2, that
        // is 2.5.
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
        var (status, target) = (BehaviourStatus, ReferenceId);
        // A failure sends two messages, this one and then the aborted one, so
        // AiAbortedInteractionEvent covers every end except an arrival.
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

public sealed class WarpToObjectBehaviour : MoveToObjectBehaviour
{
    /// <summary>
    /// Only the way of setting off changes. The check for being near enough already, the arrival
    /// and the messages are inherited.
    /// </summary>
    protected override void SetOff() => WarpOntoTarget();
}
