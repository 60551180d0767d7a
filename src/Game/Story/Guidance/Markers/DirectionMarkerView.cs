namespace Pallmere.Game.Story;

/// <summary>An arrow at the edge of the window, with a picture of its target. A click on it moves the camera to the target.</summary>
public sealed class DirectionMarkerView : Component
{
    private const float GlideSeconds = 1;

    /// <summary>
    /// The share of the distance to the edge by which an arrow is moved inwards until it is beside the buttons, and the lowest share, at
    /// which it still counts as being at the edge.
    /// </summary>
    private const float Step = 0.04f, LeastShare = 0.5f;

    /// <summary>The angle in radians by which an arrow moves along the edge until its place is free.</summary>
    private const float Turn = MathF.PI / 36;

    /// <summary>The distance between the centres of the picture and the arrow, in canvas units.</summary>
    private const float ArrowDistance = 125;

    /// <summary>The least distance from the picture to a target in the window, and to other markers, in canvas units.</summary>
    private const float TargetDistance = 320, MarkerDistance = 180;

    /// <summary>How fast the marker follows its place, which jumps when a button or a bubble gets in the way.</summary>
    private const float Briskness = 8;

    private static readonly Vector2 OutOfSight = new(-10000);

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IUIHighlightService UIHighlightService = null!;
    [UiRef] public Rectangle PointerImage = null!;
    [UiRef] public Button Button = null!;

    /// <summary>The distance from the edge in canvas units.</summary>
    public float EdgeDistance;

    /// <summary>Whether a click also ends the highlight.</summary>
    public bool HideOnClick;

    [UiRef] private readonly ZoneTypeImage _zoneTypeImage = null!;

    private Vector3 _cameraMoveTargetWorldPosition;
    private Vector2 _place = OutOfSight;
    private Vector2 _arrow;

    private CanvasGroup Plate => field ??= Button.SceneObject.Add(new CanvasGroup());

    public EntityId Entity { get; private set; }

    /// <summary>
    /// Returns the intersection of the edge with a line from the middle towards the target. The distance moves it inwards.
    /// </summary>
    public static Vector2 PlaceOnEdge(Vector2 towards, Vector2 canvasSize, float edgeDistance)
    {
        if (towards.Length() <= 0.00001f)
            return Vector2.Zero;
        var reach = Vector2.Abs((canvasSize / 2 - new Vector2(edgeDistance)) / towards);
        return towards * MathF.Min(reach.X, reach.Y);
    }

    /// <summary>Returns whether a character works on objects of the type, for energy, until they are gone or finished.</summary>
    public static bool IsWorkedOn(Key zoneType) => ZoneKeyLookUp.GetArchetype(zoneType) is ZoneArchetype.Collectable
        or ZoneArchetype.ResourceFactoryCollectableType or ZoneArchetype.EnergyConstructionType or ZoneArchetype.MultiCollectable;

    /// <summary>
    /// Shows the marker. For an object that a character works on, it shows the tool. The tool is only known when the object has loaded, so
    /// the marker stays hidden until then.
    /// </summary>
    public void ShowMarker(EntityId entityId, Key zoneType, AssetCategory category)
    {
        Entity = entityId;
        if (IsWorkedOn(zoneType))
        {
            if (!GameWorldReferenceService.TryGetWorldReference(entityId, out var subject)
                || subject.SceneObject.GetInChildren<CharacterInteractionStateChart>() is not { } work)
            {
                return;
            }

            zoneType = work.GetInteractionType();
        }

        // The only targets without a type are the markers of chests.
        _zoneTypeImage.SetZoneTypeAndCategory(zoneType == Key.None ? Key.Gift : zoneType, category);
        SceneObject.ActiveSelf = true;
        _place = OutOfSight;
    }

    /// <summary>Returns whether the marker is so close to a point that another one there would touch it.</summary>
    public bool IsNear(Vector2 point) =>
        Vector2.Distance(point, _place) < MarkerDistance || Vector2.Distance(point, _place + _arrow) < MarkerDistance;

    /// <summary>
    /// Places the marker at the edge, where the way to the target leaves the window. If something else is there, it moves along the edge,
    /// and it is hidden if it finds no free place. All points are relative to the middle of the canvas.
    /// </summary>
    /// <param name="isUnderHud">Returns whether a button of the HUD covers a point.</param>
    /// <param name="isTaken">Returns whether a bubble, a card or another marker covers a point.</param>
    public void SetPointerTarget(
        Vector3 targetWorldPosition, Vector2 projectedTargetPosition, Vector3 cameraMoveOffset, Func<Vector2, bool> isUnderHud,
        Func<Vector2, bool> isTaken)
    {
        _cameraMoveTargetWorldPosition = targetWorldPosition + cameraMoveOffset;
        // After the first start, photographs take a few seconds. The arrow doesn't wait for them.
        Plate.Alpha = _zoneTypeImage.Sprite == null ? 0 : 1;
        var isNew = _place == OutOfSight;
        _place = OutOfSight;
        for (var turn = 0f; turn <= MathF.PI && _place == OutOfSight; turn += Turn)
        {
            if (!TryPlace(turn))
                TryPlace(-turn);
        }

        var step = isNew || _place == OutOfSight ? 1 : 1 - MathF.Exp(-Briskness * Time.Delta);
        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, new Vector3(_place, 0), step);
        var direction = projectedTargetPosition - new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        PointerImage.LocalEulerAngles = new Vector3(0, 0, -float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y)));

        bool TryPlace(float turn)
        {
            var canvasSize = ((Rectangle)SceneObject.Parent!.Transform).Size;
            var edge = PlaceOnEdge(Vector2.Transform(projectedTargetPosition, Matrix3x2.CreateRotation(turn)), canvasSize, EdgeDistance);
            for (var share = 1f; share >= LeastShare; share -= Step)
            {
                var place = edge * share;
                var way = projectedTargetPosition - place;
                var arrow = way / way.Length() * ArrowDistance;
                if (isUnderHud(place) || isUnderHud(place + arrow))
                    continue;
                if (way.Length() < TargetDistance || isTaken(place) || isTaken(place + arrow))
                    return false;
                _place = place;
                _arrow = arrow;
                return true;
            }

            return false;
        }
    }

    public void MoveCameraToTarget()
    {
        GameWorldReferenceService.GameCamera?.MoveCameraTarget(_cameraMoveTargetWorldPosition, GlideSeconds, Eases.OutQuad);
        if (HideOnClick)
            UIHighlightService.RemoveHighlightMarker(Entity);
    }

    protected override void OnCreated() => Button.Clicked.Add(MoveCameraToTarget);
}
