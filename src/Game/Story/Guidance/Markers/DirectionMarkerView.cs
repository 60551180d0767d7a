namespace Pallmere.Game.Story;

/// <summary>An arrow at the edge of the window, with a picture of its target. A click on it moves the camera to the target.</summary>
public sealed class DirectionMarkerView : Component
{
    private const float GlideSeconds = 1;

    /// <summary>
    /// The share of the distance to the edge by which an arrow is moved inwards until nothing covers it, and the lowest share, at which
    /// there are no buttons.
    /// </summary>
    private const float Step = 0.04f, LeastShare = 0.4f;

    /// <summary>The distance between the centres of the picture and the arrow, in canvas units.</summary>
    private const float ArrowDistance = 125;

    /// <summary>
    /// The least distance from the picture to the target, in canvas units. A target in the window, whose own arrow has no room, lies closer
    /// than the edge. Beyond it, the arrow would point away from it.
    /// </summary>
    private const float TargetDistance = 320;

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
    }

    /// <param name="isTaken">Returns whether a button or a bubble covers a point, which is relative to the middle of the canvas.</param>
    public void SetPointerTarget(
        Vector3 targetWorldPosition, Vector2 projectedTargetPosition, Vector3 cameraMoveOffset, Func<Vector2, bool> isTaken)
    {
        _cameraMoveTargetWorldPosition = targetWorldPosition + cameraMoveOffset;
        // After the first start, photographs take a few seconds. The arrow doesn't wait for them.
        Plate.Alpha = _zoneTypeImage.Sprite == null ? 0 : 1;
        var canvasSize = ((Rectangle)SceneObject.Parent!.Transform).Size;
        var edge = PlaceOnEdge(projectedTargetPosition, canvasSize, EdgeDistance);
        var arrow = edge == Vector2.Zero ? edge : Vector2.Normalize(edge) * ArrowDistance;
        var share = edge == Vector2.Zero
            ? 1
            : Math.Clamp((projectedTargetPosition.Length() - TargetDistance) / edge.Length(), LeastShare, 1);
        while (share > LeastShare && (isTaken(edge * share) || isTaken(edge * share + arrow)))
            share -= Step;
        Transform.LocalPosition = new Vector3(edge * share, 0);
        PointerImage.LocalEulerAngles =
            new Vector3(0, 0, -float.RadiansToDegrees(MathF.Atan2(projectedTargetPosition.X, projectedTargetPosition.Y)));
    }

    public void MoveCameraToTarget()
    {
        GameWorldReferenceService.GameCamera?.MoveCameraTarget(_cameraMoveTargetWorldPosition, GlideSeconds, Eases.OutQuad);
        if (HideOnClick)
            UIHighlightService.RemoveHighlightMarker(Entity);
    }

    protected override void OnCreated() => Button.Clicked.Add(MoveCameraToTarget);
}
