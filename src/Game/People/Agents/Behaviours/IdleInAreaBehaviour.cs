/*
 * Alternates walks and rests around TargetPosition. OnStart moves that centre to a reachable
 * place, PickNextPosition chooses a stop, and RestAt stores it with a fresh rest time. OnUpdate
 * walks until the stop is reached, requests one idle animation, and counts the rest down before it
 * picks again.
 */
namespace Pallmere.Game.People;

/// <summary>Lets the character walk around near a point, with a rest before every walk.</summary>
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
        // A character that is already inside the area rests where it stands first, and one outside
        // walks in at once.
        if (IsWithin(Radius, TargetPosition))
            RestAt(Data.Transform.Position);
        else
            PickNextPosition();
    }

    protected override void OnUpdate()
    {
        if (!IsWithin(MoveToPositionAction.ArrivalDistance, _nextPosition))
        {
            // A building may have been placed there since the position was chosen.
            if (Actions.RequestMoveToPosition(_nextPosition, Data.WalkingSpeed, false, null).ActionStatus == ActionResult.Failed)
                _nextPosition = Data.Transform.Position;
            // Returning here keeps the rest from running down during the walk. After a failed
            // request the stop is the character's own position, so the next update starts the
            // rest.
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
        // The stop is sought half a radius from the centre: with Radius 6, around a point 3 away.
        // If nothing there is reachable, the character rests where it is.
        var direction = Rotation.Euler(0, Data.Random.Range(0, 360), 0).Rotate(VectorMaths.Forward);
        RestAt(FindReachable(TargetPosition + direction * Radius / 2) ?? Data.Transform.Position);
    }

    private void RestAt(Vector3 position)
    {
        _nextPosition = position;
        _waitDelay = Data.Random.Range(MinIdleDuration, MaxIdleDuration);
        _hasFidgeted = false;
    }

    private Vector3? FindReachable(Vector3 place) =>
        AiUtils.FindValidTargetPosition(place, Data.NavMeshAgent, Radius, out var reachable, tryClosestEdge: false) ? reachable : null;
}
