namespace Pallmere.Game.People;

/// <summary>Does nothing, and never ends.</summary>
public sealed class PassiveBehaviour : AbstractBehaviourLayerBehaviour;

/// <summary>Stands, and fidgets now and then.</summary>
public sealed class IdleBehaviour : AbstractBehaviourLayerBehaviour
{
    private double _nextTimeIdle;

    protected override void OnStart() => _nextTimeIdle = Time.Now + Data.Random.Range(Data.MinIdleTime, Data.MaxIdleTime);

    protected override void OnUpdate()
    {
        if (Time.Now <= _nextTimeIdle)
            return;
        Actions.RequestIdle(Data.Random.Next(Data.IdleAnimationVariantCount));
        OnStart();
    }
}

/// <summary>Wanders around a point, with a rest after every walk.</summary>
public sealed class IdleInAreaBehaviour : AbstractBehaviourLayerBehaviour
{
    private Vector3 _nextPosition;
    private float _waitDelay;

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
            // Something may have been built on the spot since it was picked.
            if (Actions.RequestMoveToPosition(_nextPosition, Data.WalkingSpeed, false, null).ActionStatus == ActionResult.Failed)
                _nextPosition = Data.Transform.Position;
            return;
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
    }

    private Vector3? FindReachable(Vector3 place) =>
        AiUtils.FindValidTargetPosition(place, Data.NavMeshAgent, Radius, out var reachable, tryClosestEdge: false) ? reachable : null;
}
