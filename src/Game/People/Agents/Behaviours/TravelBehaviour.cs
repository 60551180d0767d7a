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

    protected bool IsWarping => _warpAction?.ActionStatus == ActionResult.InProgress;

    protected override void OnStart()
    {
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
        if (IsWithin(longestWalk, MovementPosition)
            && AiUtils.HasPathWithinDistance(Data.Transform.Position, MovementPosition, longestWalk, _path))
        {
            Walk(_path);
        }
        else if (AiUtils.FindValidWarpPosition(agent, MovementPosition, lastStretch, out var position, out var rotation))
        {
            Warp(position, rotation);
        }
        else
        {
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
