namespace Pallmere.Engine.Canvas;

/// <summary>
/// A sheet of elements. The topmost canvas of a tree fills its screen; a canvas further down can draw its branch in front of others.
/// </summary>
public sealed class UiCanvas : Component
{
    private static readonly List<UiCanvas> Running = [];

    private float _scaleFactor = 1;

    public RenderMode RenderMode { get; set; }

    /// <summary>The camera of a <see cref="RenderMode.ScreenCamera"/> canvas. Without one, the canvas lies on top of everything.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The canvas's distance from its camera.</summary>
    public float PlaneDistance { get; set; } = 100;

    /// <summary>Canvases with a higher order are drawn later.</summary>
    public int SortingOrder { get; set; }

    /// <summary>
    /// Whether the canvas lies behind all others, even those in the world. The canvas that shows the picture of the world does.
    /// </summary>
    public bool IsBackdrop { get; set; }

    /// <summary>A canvas inside another one keeps to the tree's order unless this is set.</summary>
    public bool OverridesSorting { get; set; }

    /// <summary>Window pixels for one canvas unit. A <see cref="CanvasScaler"/> sets it.</summary>
    public float ScaleFactor
    {
        get => IsRoot ? _scaleFactor : Root._scaleFactor;
        set => _scaleFactor = value > 0 ? value : 1;
    }

    public float ReferencePixelsPerUnit { get; set; } = 100;

    public UiCanvas Root => SceneObject.Parent?.GetInParents<UiCanvas>()?.Root ?? this;

    public bool IsRoot => SceneObject.Parent?.GetInParents<UiCanvas>() == null;

    public Rectangle Rectangle => (Rectangle)Transform;

    /// <summary>The number of window pixels that the canvas covers.</summary>
    public Vector2 PixelSize => Camera?.PixelSize ?? Window.Size;

    /// <summary>The canvases that are drawn on their own, from back to front.</summary>
    internal static List<UiCanvas> Sheets
    {
        get
        {
            Found.Clear();
            foreach (var canvas in Running)
            {
                if ((canvas.OverridesSorting || canvas.IsRoot) && !canvas.IsOutOfSight)
                    Insert(canvas);
            }

            return Found;
        }
    }

    private static List<UiCanvas> Found { get; } = [];

    private Camera? Eye => RenderMode switch
    {
        RenderMode.ScreenCamera => Camera,
        RenderMode.WorldSpace => Camera ?? Camera.Main,
        _ => null,
    };

    private bool IsOutOfSight => RenderMode == RenderMode.WorldSpace && Eye is { } eye
        && eye.ToScreen(Transform.Position).Z is var depth && (depth < eye.Near || depth > eye.Far);

    /// <summary>Converts from the world to window pixels, which grow right and up.</summary>
    internal Matrix4x4 ToPixels
    {
        get
        {
            var root = Root;
            if (root.Eye is not { } eye)
                return Matrix4x4.Identity;
            // The world's picture fills the window, even if it was drawn with fewer pixels.
            var half = (root.RenderMode == RenderMode.WorldSpace ? Window.Size : eye.PixelSize) / 2;
            return eye.ViewProjection * new Matrix4x4(half.X, 0, 0, 0, 0, half.Y, 0, 0, 0, 0, 1, 0, half.X, half.Y, 0, 1);
        }
    }

    /// <summary>Fits a canvas that fills its screen to the current size of the screen. This also happens in each frame.</summary>
    public void Fit()
    {
        if (RenderMode == RenderMode.WorldSpace || !IsRoot)
            return;
        Get<CanvasScaler>()?.Scale();
        var size = PixelSize / _scaleFactor;
        var (position, rotation, unit) = Place();
        if (Rectangle.LocalScale != new Vector3(unit * _scaleFactor))
            Rectangle.LocalScale = new Vector3(unit * _scaleFactor);
        if (Rectangle.Position != position || Rectangle.Rotation != rotation)
            Rectangle.Set(position, rotation);
        Rectangle.SetSize(size);
    }

    internal static void FitAll()
    {
        for (var i = 0; i < Running.Count; i++)
            Running[i].Fit();
    }

    protected override void OnEnabled()
    {
        Running.Add(this);
        Fit();
    }

    protected override void OnDisabled() => Running.Remove(this);

    private static void Insert(UiCanvas canvas)
    {
        var place = Found.Count;
        while (place > 0 && IsBehind(canvas, Found[place - 1]))
            place--;
        Found.Insert(place, canvas);
    }

    private static bool IsBehind(UiCanvas canvas, UiCanvas other)
    {
        var layer = canvas.Layer;
        var otherLayer = other.Layer;
        return layer != otherLayer ? layer < otherLayer : canvas.SortingOrder < other.SortingOrder;
    }

    private int Layer => Root switch
    {
        { IsBackdrop: true } => -1,
        { Eye: null } => 2,
        { RenderMode: RenderMode.ScreenCamera } => 1,
        _ => 0,
    };

    private (Vector3 Position, Quaternion Rotation, float Unit) Place()
    {
        if (Eye is not { } eye)
            return (new Vector3(PixelSize / 2, 0), Quaternion.Identity, 1);
        if (eye is CanvasCamera)
            eye.OrthographicSize = PixelSize.Y / 2;
        var height = eye.OrthographicSize > 0
            ? eye.OrthographicSize * 2
            : MathF.Tan(eye.FieldOfView * MathF.PI / 360) * PlaneDistance * 2;
        return (eye.Transform.Position + eye.Transform.Forward * PlaneDistance, eye.Transform.Rotation, height / PixelSize.Y);
    }
}
