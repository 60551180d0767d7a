/*
 * Carries out the control layer's requests and reports their end to a state chart's activity. A
 * request for a behaviour aborts what is running, fills in the behaviour's object, makes it
 * current and starts it. Update drives the current behaviour until its status is no longer
 * InProgress, then ends it and completes the stored activity. The following update finds no
 * current behaviour and requests idling. Start must come before requests and updates, because it
 * creates the behaviour objects.
 */
namespace Pallmere.Game.People;

/// <summary>
/// Runs one behaviour at a time, and lets the character idle in between. There is one object for each kind of behaviour. A request aborts
/// the running behaviour before it changes the object, so that the messages about the abort still contain the old target.
/// </summary>
public sealed class BehaviourLayer(BehaviourLayerData data)
{
    public const float SearchRadius = 10;

    private const float StoppingSeconds = 0.3f;

    private PassiveBehaviour _passiveBehaviour = null!;
    private IdleBehaviour _idleBehaviour = null!;
    private IdleInAreaBehaviour _idleInAreaBehaviour = null!;
    private MoveToPositionBehaviour _moveToPositionBehaviour = null!;
    private MoveToObjectBehaviour _moveToObjectBehaviour = null!;
    private WarpToObjectBehaviour _warpToObjectBehaviour = null!;
    private FaceTargetBehaviour _faceTargetBehaviour = null!;
    private FaceDirectionBehaviour _faceDirectionBehaviour = null!;
    private InteractWithObjectBehaviour _interactWithObjectBehaviour = null!;
    private InteractAnimationBehaviour _interactAnimationBehaviour = null!;
    private AbstractBehaviourLayerBehaviour? _currentBehaviour;
    private IStateChartDoActivity? _activity;

    public BehaviourLayerData Data => data;

    public void Start()
    {
        _passiveBehaviour = new() { Data = Data };
        _idleBehaviour = new() { Data = Data };
        _idleInAreaBehaviour = new() { Data = Data };
        _moveToPositionBehaviour = new() { Data = Data };
        _moveToObjectBehaviour = new() { Data = Data };
        _warpToObjectBehaviour = new() { Data = Data };
        _faceTargetBehaviour = new() { Data = Data };
        _faceDirectionBehaviour = new() { Data = Data };
        _interactWithObjectBehaviour = new() { Data = Data };
        _interactAnimationBehaviour = new() { Data = Data };
    }

    public void Update()
    {
        // An idle behaviour requested here is in progress at once, so it gets its first update in
        // the same call.
        var behaviour = _currentBehaviour ?? RequestIdle();
        if (behaviour.BehaviourStatus == BehaviourResult.InProgress)
        {
            behaviour.Update();
            return;
        }

        // A listener that is told of the end may start the next activity, which must not be completed here.
        var activity = _activity;
        // Cleared before the end is announced: a behaviour that a listener requests meanwhile must
        // neither abort the finished one nor be cleared itself.
        _currentBehaviour = null;
        // Set before End, because idling may be requested from there and reads the flag when it
        // starts. After a turn the character keeps its heading; after other behaviours that end
        // here it may turn to the viewer again.
        _idleBehaviour.KeepsHeading = behaviour is FaceBehaviour;
        behaviour.End();
        // A failed walk to an object leaves its activity open. Other endings, including the
        // failure of a different behaviour, complete it.
        if (behaviour is not MoveToObjectBehaviour { BehaviourStatus: BehaviourResult.Failed })
            activity?.Complete();
    }

    /// <summary>
    /// The result is "None" between the end of a behaviour and the next request, for example the
    /// idling that the next update starts.
    /// </summary>
    public string GetStatus() => _currentBehaviour?.GetType().Name ?? "None";

    public void RequestPassive() => StartBehaviour(MakeWayFor(_passiveBehaviour));

    public IdleBehaviour RequestIdle() => StartBehaviour(MakeWayFor(_idleBehaviour));

    public void RequestIdleInArea(Vector3 position, float radius, float minIdleDuration, float maxIdleDuration)
    {
        var wander = MakeWayFor(_idleInAreaBehaviour);
        wander.TargetPosition = position;
        wander.Radius = radius;
        wander.MinIdleDuration = minIdleDuration;
        wander.MaxIdleDuration = maxIdleDuration;
        StartBehaviour(wander);
    }

    /// <summary>
    /// The returned object lets the caller watch the status, but it is reused: after the next
    /// request of this kind it describes the new walk.
    /// </summary>
    public MoveToPositionBehaviour RequestMoveToPosition(
        Vector3 position, bool showMovementMarker, float searchRadius, float speedModifier, float teleportDistance,
        float teleportTargetDistance)
    {
        var move = MakeWayFor(_moveToPositionBehaviour);
        move.TargetPosition = position;
        move.ShowMovementMarker = showMovementMarker;
        move.SearchRadius = searchRadius;
        move.SpeedModifier = speedModifier;
        move.TeleportationMinDistance = teleportDistance;
        move.TeleportationTargetDistance = teleportTargetDistance;
        return StartBehaviour(move);
    }

    public void RequestMoveToObject(
        EntityId referenceId, Vector3 position, float playerDistance, float? teleportationDistance, IStateChartDoActivity? activity)
    {
        var move = MakeWayFor(_moveToObjectBehaviour);
        move.ReferenceId = referenceId;
        move.TargetPosition = position;
        move.Distance = playerDistance;
        move.TeleportationDistance = teleportationDistance;
        StartBehaviour(move, activity);
    }

    public void RequestWarpToObject(EntityId referenceId, Vector3 position, float playerDistance, IStateChartDoActivity? activity)
    {
        var warp = MakeWayFor(_warpToObjectBehaviour);
        warp.ReferenceId = referenceId;
        warp.TargetPosition = position;
        warp.Distance = playerDistance;
        StartBehaviour(warp, activity);
    }

    /// <summary>
    /// With constantlyFaceTarget the behaviour doesn't complete by itself, so a caller that waits
    /// for the activity should not set it.
    /// </summary>
    public FaceTargetBehaviour RequestFaceTarget(
        Transform target, float angleThreshold, float speed, bool constantlyFaceTarget, Vector3 offset, IStateChartDoActivity? activity)
    {
        var face = MakeWayFor(_faceTargetBehaviour);
        face.Target = target;
        face.Offset = offset;
        face.AngleThreshold = angleThreshold;
        face.Speed = speed;
        face.ConstantlyFaceTarget = constantlyFaceTarget;
        return StartBehaviour(face, activity);
    }

    public void RequestFaceDirection(
        Vector3 targetDirection, float angleThreshold, float speed, bool constantlyFaceTarget, IStateChartDoActivity? activity)
    {
        var face = MakeWayFor(_faceDirectionBehaviour);
        face.TargetDirection = targetDirection;
        face.AngleThreshold = angleThreshold;
        face.Speed = speed;
        face.ConstantlyFaceTarget = constantlyFaceTarget;
        StartBehaviour(face, activity);
    }

    public void RequestInteractWithObject(
        Key interactionType, Key tool, EntityId referenceId, Vector3 direction, IStateChartDoActivity? activity)
    {
        var work = MakeWayFor(_interactWithObjectBehaviour);
        work.InteractionType = interactionType;
        work.Tool = tool;
        work.ReferenceId = referenceId;
        work.InteractDirection = direction;
        StartBehaviour(work, activity);
    }

    public void RequestPlayInteractionAnimation(
        Key animationInteraction, int variant, Key tool, Vector3 direction, IStateChartDoActivity? activity)
    {
        var gesture = MakeWayFor(_interactAnimationBehaviour);
        gesture.InteractionType = animationInteraction;
        gesture.Variant = variant;
        gesture.Tool = tool;
        gesture.InteractDirection = direction;
        StartBehaviour(gesture, activity);
    }

    /// <summary>Moves the character at once, without a fade and without storing its new position.</summary>
    public void RequestTeleportToPosition(Vector3 position)
    {
        // Behaviour and movement are aborted before the warp, so that the old walk isn't continued
        // from the new place.
        RequestAbortBehaviour();
        Data.NavMeshAgent.Warp(position);
        RequestIdle();
    }

    /// <summary>
    /// Leaves the character without a behaviour, so the next update makes it idle unless another
    /// request comes first.
    /// </summary>
    public void RequestAbortBehaviour()
    {
        AbortBehaviour();
        Data.ActionLayer.RequestAbortMovement();
    }

    /// <summary>Lets the character slow down and stop on its way to a position.</summary>
    public void RequestStopMovement()
    {
        // Other behaviours, including walks to an object, carry on unchanged.
        if (_currentBehaviour != _moveToPositionBehaviour)
            return;
        var position = Data.Transform.Position;
        var agent = Data.NavMeshAgent;
        // The stopping point lies towards the next point of the path: at a speed of 9 it is 9 *
        // 0.3 = 2.7 ahead, at a speed of 4 it is 1.2. It is calculated before the new request,
        // which aborts the walk that the steering target belongs to.
        var ahead = (agent.SteeringTarget - position).Normalized() * agent.Speed * StoppingSeconds;
        RequestMoveToPosition(position + ahead, false, SearchRadius, speedModifier: 1, teleportDistance: 15, teleportTargetDistance: 5);
    }

    private void AbortBehaviour()
    {
        var running = _currentBehaviour;
        // Cleared before Abort, so that a listener that makes a request in response doesn't abort
        // the same behaviour a second time.
        _currentBehaviour = null;
        running?.Abort();
    }

    /// <summary>
    /// Returns the behaviour with its own type, so that the request can set its properties once the
    /// old run has been aborted.
    /// </summary>
    private T MakeWayFor<T>(T behaviour)
    {
        AbortBehaviour();
        return behaviour;
    }

    private T StartBehaviour<T>(T behaviour, IStateChartDoActivity? activity)
        where T : AbstractBehaviourLayerBehaviour
    {
        // Stored before the start, so that a request made during the start can put its own
        // activity in place.
        _activity = activity;
        return StartBehaviour(behaviour);
    }

    private T StartBehaviour<T>(T behaviour)
        where T : AbstractBehaviourLayerBehaviour
    {
        // Made current before Start, so that a request made during the start aborts this behaviour
        // properly. If it fails while starting, the next update handles the failure.
        _currentBehaviour = behaviour;
        behaviour.Start();
        return behaviour;
    }
}
