namespace Pallmere.Game.People;

/// <summary>Does nothing, and never ends.</summary>
public sealed class PassiveBehaviour : AbstractBehaviourLayerBehaviour;

/// <summary>Lets the character stand and play an idle animation from time to time.</summary>
public sealed class IdleBehaviour : AbstractBehaviourLayerBehaviour
{
    private const float SecondsBeforeTurning = 1.2f;
    private const float TurnSpeed = 240;

    // The character looks slightly past the player, because looking straight ahead would seem like staring.
    private static readonly Quaternion Aside = Rotation.Euler(0, 25, 0);

    private double _nextTimeIdle;
    private double _nextTurn;

    /// <summary>Whether the character keeps its direction because it was told where to look.</summary>
    public bool KeepsHeading { get; set; }

    protected override void OnStart()
    {
        _nextTurn = Data.TurnsToViewer && !KeepsHeading ? Time.Now + SecondsBeforeTurning : double.PositiveInfinity;
        PlanFidget();
    }

    protected override void OnUpdate()
    {
        if (Time.Now > _nextTurn && Camera.Main is { } viewer)
        {
            _nextTurn = double.PositiveInfinity;
            Actions.RequestFaceDirection(Aside.Rotate(-viewer.Transform.Forward with { Y = 0 }).Normalized(), 1, TurnSpeed, false);
        }

        if (Time.Now <= _nextTimeIdle)
            return;
        Actions.RequestIdle(Data.Random.Next(Data.IdleAnimationVariantCount));
        PlanFidget();
    }

    private void PlanFidget() => _nextTimeIdle = Time.Now + Data.Random.Range(Data.MinIdleTime, Data.MaxIdleTime);
}

/// <summary>Lets the character walk around near a point, with a rest after every walk.</summary>
public sealed class IdleInAreaBehaviour : AbstractBehaviourLayerBehaviour
{
    private Vector3 _nextPosition;
    private float _waitDelay;
    private bool _hasFidgeted;

    public Vector3 TargetPosition { get; set; }

    public float Radius { get; set; }

    public float MinIdleDuration { get; set; }

    public float MaxIdleDuration { get; set; }

    protected override void OnStart()
    {
        if (FindReachable(TargetPosition) is { } centre)
            TargetPosition = centre;
        else
            BehaviourStatus = BehaviourResult.Failed;
        PickNextPosition();
    }

    protected override void OnUpdate()
    {
        if (!IsWithin(MoveToPositionAction.ArrivalDistance, _nextPosition))
        {
            // A building may have been placed there since the position was chosen.
            if (Actions.RequestMoveToPosition(_nextPosition, Data.WalkingSpeed, false, null).ActionStatus == ActionResult.Failed)
                _nextPosition = Data.Transform.Position;
            return;
        }

        if (!_hasFidgeted)
        {
            _hasFidgeted = true;
            Actions.RequestIdle(0);
        }

        if (_waitDelay < 0)
            PickNextPosition();
        _waitDelay -= Time.Delta;
    }

    private void PickNextPosition()
    {
        var direction = Rotation.Euler(0, Data.Random.Range(0, 360), 0).Rotate(VectorMaths.Forward);
        _nextPosition = FindReachable(TargetPosition + direction * Radius / 2) ?? Data.Transform.Position;
        _waitDelay = Data.Random.Range(MinIdleDuration, MaxIdleDuration);
        _hasFidgeted = false;
    }

    private Vector3? FindReachable(Vector3 place) =>
        AiUtils.FindValidTargetPosition(place, Data.NavMeshAgent, Radius, out var reachable, tryClosestEdge: false) ? reachable : null;
}
