/*
 * Turns requests into actions that write to the shared movement data. Start must run before the
 * first request, because it creates the action objects. Each Request method fills in the object
 * for its kind and passes it to StartAction, and the caller can follow ActionStatus on the
 * returned object. Update then drives the action until its status leaves InProgress, and ends it
 * on the following call. The objects are reused, so a second request of the same kind overwrites
 * the values and status that an earlier caller still holds.
 */
namespace Pallmere.Game.People;

/// <summary>
/// Runs one action at a time. There is one object for each kind of action. A request aborts the running action and returns the object for
/// the new one.
/// </summary>
public sealed class ActionLayer(ActionLayerData data)
{
    /// <summary>
    /// Null when nothing runs. A finished action stays here until the next Update or request.
    /// </summary>
    private AbstractActionLayerAction? _currentAction;
    private AnimationActivityAction _idleAction = null!;
    private AnimationActivityAction _levelUpAction = null!;
    private AnimationActivityAction _interactionAnimationAction = null!;
    private InteractWithWorldObjectAction _interactWithWorldObjectAction = null!;
    private MoveToPositionAction _moveToPositionAction = null!;
    private WarpToPositionAction _warpToPositionAction = null!;
    private EquipToolAction _equipToolAction = null!;
    private UnequipToolAction _unequipToolAction = null!;
    private FaceTargetAction _faceTargetAction = null!;
    private FaceDirectionAction _faceDirectionAction = null!;

    public ActionLayerData Data => data;

    public void Start()
    {
        // The direction of this action and the level-up action is never set here, so it stays zero
        // and the character keeps facing the same way.
        _idleAction = new() { Data = Data, ActionType = Key.Idle };
        _levelUpAction = new() { Data = Data, ActionType = Key.LevelUp };
        _interactionAnimationAction = new() { Data = Data };
        _interactWithWorldObjectAction = new() { Data = Data };
        _moveToPositionAction = new() { Data = Data };
        _warpToPositionAction = new() { Data = Data };
        _equipToolAction = new() { Data = Data };
        _unequipToolAction = new() { Data = Data };
        _faceTargetAction = new() { Data = Data };
        _faceDirectionAction = new() { Data = Data };
    }

    public void Update()
    {
        // The status is checked before the update. An action that finishes in its own Start, such
        // as equipping a tool, therefore gets no Update and is ended by the next call.
        if (_currentAction?.ActionStatus == ActionResult.InProgress)
        {
            _currentAction.Update();
            return;
        }

        // This also cleans up after an action that failed or set itself to Aborted, as facing does
        // when its target is gone.
        _currentAction?.End();
        _currentAction = null;
    }

    /// <summary>
    /// Idling, levelling up and gestures share a class, so they all give the same name.
    /// </summary>
    public string GetStatus() => _currentAction?.GetType().Name ?? "None";

    public AnimationActivityAction RequestIdle(int animationVariant)
    {
        _idleAction.AnimationVariant = animationVariant;
        return StartAction(_idleAction);
    }

    public AnimationActivityAction RequestLevelUpAction() => StartAction(_levelUpAction);

    public MoveToPositionAction RequestMoveToPosition(
        Vector3 position, float targetSpeed, bool showMovementMarker, NavMeshPath? computedPath)
    {
        var move = _moveToPositionAction;
        move.TargetPosition = position;
        move.TargetSpeed = targetSpeed;
        move.ShowMarker = showMovementMarker;
        // With null the action searches for a path itself. It clears the property when it takes a
        // path over, so a path serves one request only.
        move.ComputedPath = computedPath;
        return StartAction(move);
    }

    /// <summary>
    /// The duration counts for each fade. With 0.5, the character fades out and is moved by the
    /// first Update at which 0.5 seconds have passed; fading in starts when the action is ended
    /// after that.
    /// </summary>
    public WarpToPositionAction RequestWarpToPosition(Vector3 position, Quaternion rotation, float duration)
    {
        var warp = _warpToPositionAction;
        warp.TargetPosition = position;
        warp.TargetRotation = rotation;
        warp.Duration = duration;
        return StartAction(warp);
    }

    /// <summary>
    /// Reaching the angle doesn't finish the action. It runs until another request, an abort or the
    /// loss of the target.
    /// </summary>
    public FaceTargetAction RequestFaceTarget(
        Transform target, float angleThreshold, float speed, bool constantlyFaceTarget, Vector3 offset)
    {
        var face = _faceTargetAction;
        face.Target = target;
        face.Offset = offset;
        face.AngleThreshold = angleThreshold;
        face.Speed = speed;
        face.ConstantlyFacesTarget = constantlyFaceTarget;
        return StartAction(face);
    }

    public FaceDirectionAction RequestFaceDirection(Vector3 targetDirection, float angleThreshold, float speed, bool constantlyFaceTarget)
    {
        var face = _faceDirectionAction;
        face.Direction = targetDirection;
        face.AngleThreshold = angleThreshold;
        face.Speed = speed;
        face.ConstantlyFacesTarget = constantlyFaceTarget;
        return StartAction(face);
    }

    public InteractWithWorldObjectAction RequestInteractWithObject(
        Key interactionType, Vector3 direction, EntityId target, int animationVariant, float turnSpeed)
    {
        var work = _interactWithWorldObjectAction;
        work.ActionType = interactionType;
        work.TargetDirection = direction;
        work.AnimationVariant = animationVariant;
        work.TargetEntity = target;
        work.TurnSpeed = turnSpeed;
        return StartAction(work);
    }

    /// <summary>
    /// A zero direction keeps the current one.
    /// </summary>
    public AnimationActivityAction RequestAnimationActivity(Key interactionType, Vector3 direction, int animationVariant)
    {
        var gesture = _interactionAnimationAction;
        gesture.ActionType = interactionType;
        gesture.TargetDirection = direction;
        gesture.AnimationVariant = animationVariant;
        return StartAction(gesture);
    }

    /// <summary>
    /// The returned action has already succeeded, because all its work happens in Start.
    /// </summary>
    public EquipToolAction RequestEquipTool(Key tool)
    {
        _equipToolAction.Tool = tool;
        return StartAction(_equipToolAction);
    }

    public UnequipToolAction RequestUnequipTool() => StartAction(_unequipToolAction);

    /// <summary>Aborts walking. Any other action continues.</summary>
    public void RequestAbortMovement()
    {
        // The path is dropped even if another action is running, and only then is it decided
        // whether that action must stop.
        var movement = Data.MovementLayer.Data;
        movement.TargetPath = null;
        movement.IsNewPath = true;
        if (Data.NavMeshAgent.IsOnNavMesh)
            Data.NavMeshAgent.ResetPath();
        // Actions are compared by object, which works because there is a single move action.
        if (_currentAction != _moveToPositionAction)
            return;
        RequestAbortAction();
        // Otherwise the animator would keep its last forward value until something else writes it.
        movement.Animator.SetFloat(MovementLayerData.ForwardHash, 0);
    }

    /// <summary>
    /// A finished action that Update hasn't cleared yet also passes through here, so its OnEnd
    /// still runs once.
    /// </summary>
    public void RequestAbortAction()
    {
        _currentAction?.Abort();
        _currentAction = null;
    }

    private T StartAction<T>(T action)
        where T : AbstractActionLayerAction
    {
        // The old action must end before the new one starts. Its OnEnd resets shared movement
        // data, such as HasTargetLookDirection, and would otherwise wipe out what the new OnStart
        // has just written. Old and new can even be the same object.
        RequestAbortAction();
        _currentAction = action;
        action.Start();
        return action;
    }
}
