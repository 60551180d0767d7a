/*
 * Lets an unseen walker run along a navigation path from the player and leave left and right
 * prints behind it. Update drives it all: it notes when the player moves, then continues, stops or
 * starts a walk. StartPathHint searches for a path only if the player or the target has moved
 * since the last search. From then on UpdatePathHint advances the walker each frame and turns the
 * elapsed time into prints, until the waypoints run out. OnCreated has to read the rest poses
 * before the first print is placed.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// Shows footprints on the path to a target when the player stands still. They are left by an invisible walker that starts at the player's
/// character.
/// </summary>
public sealed class PathMarkerView : Component, IUpdate
{
    /// <summary>
    /// It is compared with squared distances, so it stands for a move of 0.00001 units.
    /// </summary>
    private const float Unmoved = 1e-10f;

    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IRayCastService RayCastService = null!;

    private readonly List<Vector3> _path = [];
    private readonly NavMeshPath _corners = new();
    private int _currentStep;
    /// <summary>
    /// The number of the last half step that left a print, or 0 if this walk has none yet.
    /// </summary>
    private int _lastFoot;
    private Vector3 _playerPosition;
    private Vector3 _lastTarget;
    private bool _resetPath = true;
    private double _nextPathHint;
    private double _currentPathHint;
    private Vector3 _currentPosition;
    private Quaternion _currentRotation;
    private (Vector3 Offset, Quaternion Rotation) _leftRest;
    private (Vector3 Offset, Quaternion Rotation) _rightRest;

    /// <summary>
    /// The left footprints, which are used in turn. The position of the first one defines where this foot is relative to the walker.
    /// </summary>
    public required IReadOnlyList<SceneObject> LeftFoots { get; init; }

    /// <inheritdoc cref="LeftFoots"/>
    public required IReadOnlyList<SceneObject> RightFoots { get; init; }

    public Vector3 TargetPosition { get; set; }

    public required float Speed { get; init; }

    public float InitialWaitTime { get; init; } = 6;

    public float StandStillTime { get; init; } = 3;

    /// <summary>The distance to the target below which there are no footprints.</summary>
    public float MinDistance { get; init; } = 8;

    /// <summary>The maximum distance between the walker and the player's character.</summary>
    public float MaxDistance { get; init; } = 16;

    /// <summary>How often a footprint appears on each side.</summary>
    public float StepsPerSecond { get; init; } = 4;

    /// <summary>The height of the footprints above the ground.</summary>
    public float Offset { get; init; } = 0.1f;

    public bool IsWalking { get; private set; }

    public void Update()
    {
        if (ReferenceService.PlayerCharacter is not { } player || !player.IsAlive())
            return;
        var place = player.Transform.Position;
        if (Vector3.DistanceSquared(place, _playerPosition) >= Unmoved)
        {
            // Max keeps the longer wait. With the default times, a marker enabled at 10 s waits
            // until 16 s. A move at 11 s would give 14 s and changes nothing, but a move at 15 s
            // delays the walk to 18 s.
            _nextPathHint = Math.Max(_nextPathHint, Time.SinceStart + StandStillTime);
            _playerPosition = place;
            _resetPath = true;
        }

        // The end of a walk doesn't change _nextPathHint, so the next walk starts with the
        // following update while the player stands still.
        if (IsWalking && Vector3.Distance(place, _currentPosition) <= MaxDistance)
            UpdatePathHint();
        else if (IsWalking)
            StopPathHint();
        else if (Time.SinceStart >= _nextPathHint && Vector3.Distance(place, TargetPosition) > MinDistance)
            StartPathHint(player.Transform.Rotation);
    }

    public void StopPathHint()
    {
        IsWalking = false;
        DisableFoots(LeftFoots);
        DisableFoots(RightFoots);
    }

    protected override void OnCreated()
    {
        // The first print of each side is moved like the others later, so its pose has to be kept
        // now. Both lists need at least one entry.
        _leftRest = (LeftFoots[0].Transform.LocalPosition, LeftFoots[0].Transform.LocalRotation);
        _rightRest = (RightFoots[0].Transform.LocalPosition, RightFoots[0].Transform.LocalRotation);
        StopPathHint();
    }

    protected override void OnEnabled() => _nextPathHint = Time.SinceStart + InitialWaitTime;

    private void StartPathHint(Quaternion heading)
    {
        _currentPathHint = Time.SinceStart;
        // A failed search leaves the path empty and _resetPath false. It is therefore not repeated
        // every frame, but only once the player or the target has moved.
        if (_resetPath || Vector3.DistanceSquared(TargetPosition, _lastTarget) >= Unmoved)
            FindPath();
        if (_path.Count > 0)
        {
            _currentPosition = _playerPosition;
            _currentRotation = heading;
            _currentStep = 0;
            _lastFoot = 0;
            IsWalking = true;
        }
    }

    private void FindPath()
    {
        _resetPath = false;
        _lastTarget = TargetPosition;
        _path.Clear();
        if (!NavMesh.CalculatePath(_playerPosition, TargetPosition, _corners)
            && !(NavMesh.FindClosestEdge(TargetPosition, out var edge) && NavMesh.CalculatePath(_playerPosition, edge.Position, _corners)))
        {
            return;
        }

        var heading = _currentRotation == default ? Vector3.Zero : _currentRotation.Rotate(VectorMaths.Forward);
        BezierCurveUtil.CalculateCurvedWayPoints(
            _path, startIndex: 0, resolution: 0.2f, maxControlPointLength: 1, _corners.Corners, heading);
    }

    private void UpdatePathHint()
    {
        Walk(Speed * Time.Delta);
        // With 4 steps per second, 0.4 s gives 3.2, cut to 3. That is odd, so left print 3 / 2 = 1
        // appears, modulo the number of prints. A long frame that skips numbers leaves only one
        // print.
        var halfSteps = (int)((Time.SinceStart - _currentPathHint) * StepsPerSecond * 2);
        if (halfSteps > _lastFoot)
        {
            var (feet, rest) = halfSteps % 2 == 1 ? (LeftFoots, _leftRest) : (RightFoots, _rightRest);
            PlaceFootOnGround(feet[halfSteps / 2 % feet.Count], rest.Offset, rest.Rotation);
            _lastFoot = halfSteps;
        }

        if (_currentStep == _path.Count)
            StopPathHint();
    }

    private void Walk(float budget)
    {
        while (budget > 0 && _currentStep < _path.Count)
        {
            var way = _path[_currentStep] - _currentPosition;
            var distance = way.Length();
            // With a budget of 0.5 and a waypoint at 0.2, the walker jumps there and has 0.3 left
            // for the next one. A distance of 0 takes the first branch, so there is no division by
            // zero.
            _currentPosition = budget >= distance ? _path[_currentStep++] : _currentPosition + way * (budget / distance);
            budget -= distance;
            var level = way with { Y = 0 };
            if (level.Length() > 0.00001f)
                _currentRotation = Rotation.Look(level);
        }
    }

    private void PlaceFootOnGround(SceneObject foot, Vector3 offset, Quaternion rotation)
    {
        // Only the sideways and forward parts of the offset count. The height comes from the
        // terrain below, or stays that of the walker if the ray hits nothing.
        var place = _currentPosition + _currentRotation.Rotate(offset) with { Y = 0 };
        if (RayCastService.RayCastNearestHit(place + VectorMaths.Up, -VectorMaths.Up, RayCastService.TerrainLayerMask, out var ground))
            place.Y = ground.Point.Y + Offset;
        foot.Transform.Set(place, _currentRotation * rotation);
        foot.ActiveSelf = true;
    }

    private static void DisableFoots(IReadOnlyList<SceneObject> feet)
    {
        for (var i = 0; i < feet.Count; i++)
            feet[i].ActiveSelf = false;
    }
}
