/*
 * Shows a particle effect where a character's path ends. OnCreated makes a fixed set of inactive
 * markers, which are reused in turn, so earlier ones can still be visible while a new one plays.
 * While the component is enabled, each tick polls MarkedDestination and places the next marker if
 * the destination has moved far enough.
 */
namespace Pallmere.Game.People;

/// <summary>Marks the position to which a character is walking.</summary>
public sealed class MoveIndicatorComponent : Component
{
    private const float LeastDistance = 1;
    private const float Lift = 0.1f;

    private readonly ParticleSystem[] _movementMarkers = new ParticleSystem[4];
    private Vector3 _lastMovementMarkerPosition;
    private int _currentMarker;

    [Install] public ITickProvider TickProvider = null!;

    /// <summary>Returns the end of the character's path, or null if there is no path, if the path is new, or if it has no marker.</summary>
    public required Func<Vector3?> MarkedDestination { get; init; }

    public required Template MoveIndicatorPrefab { get; init; }

    protected override void OnCreated()
    {
        for (var i = 0; i < _movementMarkers.Length; i++)
        {
            _movementMarkers[i] = MoveIndicatorPrefab.Instantiate().Get<ParticleSystem>()!;
            _movementMarkers[i].SceneObject.ActiveSelf = false;
        }
    }

    protected override void OnEnabled() => TickProvider.Subscribe(UpdateMoveIndicator, SubscriptionOrigin.Zone);

    protected override void OnDisabled() => TickProvider.Unsubscribe(UpdateMoveIndicator);

    protected override void OnDestroyed()
    {
        for (var i = _movementMarkers.Length - 1; i >= 0; i--)
            _movementMarkers[i].SceneObject.Destroy();
    }

    private void UpdateMoveIndicator(float delta)
    {
        // Small shifts of the destination place no new marker: after one at x = 5, an end at x =
        // 5.6 is ignored and one at x = 6.2 is marked.
        if (MarkedDestination() is not { } corner || Vector3.Distance(corner, _lastMovementMarkerPosition) < LeastDistance)
            return;
        // Wraps around, so index 3 is followed by 0 and the marker used longest ago is taken.
        _currentMarker = (_currentMarker + 1) % _movementMarkers.Length;
        var marker = _movementMarkers[_currentMarker];
        marker.Transform.Set(corner + VectorMaths.Up * Lift, Quaternion.Identity);
        marker.SceneObject.ActiveSelf = true;
        // A reused marker may still be playing from its last use, so it is stopped before it plays
        // again.
        marker.Stop();
        marker.Play();
        _lastMovementMarkerPosition = corner;
    }
}
