namespace Pallmere.Game.Story;

/// <summary>The arrow over an object, with sparkles over the width of the object.</summary>
public class PositionMarkerView : Component
{
    /// <summary>The width of the sparkles in canvas units for each world unit.</summary>
    private const float Spread = 56;

    /// <summary>The smallest width of the sparkles. Without it, they would hide a small object.</summary>
    private const float LeastWidth = 180;

    /// <summary>The distance from the tip of the arrow to its middle, and from there to its edge, in canvas units.</summary>
    public const float ArrowDistance = 95, ArrowRadius = 70;

    public float SelectionMarkerScale = 2;

    [UiRef(Optional = true)] private readonly Rectangle? _selectionEffect = null;

    public EntityId Entity { get; set; }

    /// <summary>The angle in degrees by which the arrow leans to the left. Its tip doesn't move.</summary>
    public virtual float Lean
    {
        get;
        set
        {
            field = value;
            Transform.LocalEulerAngles = new Vector3(0, 0, value);
        }
    }

    /// <summary>Returns the way from the tip of an arrow to its middle, for an angle at which it leans.</summary>
    public static Vector2 WayToArrow(float lean)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(lean));
        return ArrowDistance * new Vector2(-sine, cosine);
    }

    /// <summary>Returns the middle of the arrow for an angle, relative to the middle of the canvas.</summary>
    public Vector2 MiddleOfArrow(float lean) => new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y) + WayToArrow(lean);

    public void ShowMarker(bool showMarker) => SceneObject.ActiveSelf = showMarker;

    public void SetMarkerTarget(Vector2 projectedTargetPosition) => Transform.LocalPosition = new Vector3(projectedTargetPosition, 0);

    public void ShowSelectionMarkerAtTarget(Vector3 size)
    {
        _selectionEffect?.SetSize(Vector2.Max(
            new Vector2(size.X * 2, size.Y) * SelectionMarkerScale * Spread, new Vector2(LeastWidth, 0)));
        ShowMarker(true);
    }
}
