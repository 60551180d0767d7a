namespace Pallmere.Shared.Utils;

public static class BoundsUtils
{
    /// <param name="renderer">The renderer, whose box is in the world's space.</param>
    /// <param name="ignoreSkinning">Whether to measure a figure in its rest pose.</param>
    public static Bounds GetRendererBounds(Renderer renderer, bool ignoreSkinning)
    {
        if (!ignoreSkinning || renderer is not SkinnedMeshRenderer { Meshes.Count: > 0 } figure)
            return renderer.Bounds;
        return figure.Meshes.Select((mesh, i) => mesh.Bounds.Transform(RestOf(i) * figure.Transform.ToWorld))
            .Aggregate(static (all, piece) => all.Include(piece));

        Matrix4x4 RestOf(int piece) => piece < figure.BindPoses.Count && Matrix4x4.Invert(figure.BindPoses[piece], out var rest)
            ? rest
            : Matrix4x4.Identity;
    }

    /// <summary>The box around everything active at and below the object, or an empty box.</summary>
    /// <param name="subject">The object. It is moved temporarily for local bounds.</param>
    /// <param name="ignoreSkinning">Whether to measure figures in their rest pose. This doesn't affect the first renderer.</param>
    /// <param name="ignoreParticleRenderers">Whether to leave out particles such as smoke and sparks.</param>
    /// <param name="getLocalBounds">Whether to measure as if the object stood at the origin, without rotation and scale.</param>
    public static Bounds GetChildRendererBounds(
        SceneObject subject, bool ignoreSkinning = false, bool ignoreParticleRenderers = false, bool getLocalBounds = false)
    {
        var renderers = subject.GetAllInChildren<Renderer>();
        renderers.RemoveAll(renderer => ignoreParticleRenderers && renderer is ParticleRenderer);
        if (renderers.Count == 0)
            return default;
        var place = subject.Transform;
        var before = (place.LocalPosition, place.LocalRotation, place.LocalScale);
        if (getLocalBounds)
        {
            place.Position = Vector3.Zero;
            place.Rotation = Quaternion.Identity;
            place.LocalScale = Vector3.One;
        }

        var bounds = renderers.Skip(1).Select(renderer => GetRendererBounds(renderer, ignoreSkinning))
            .Where(static box => box.Size.LengthSquared() >= 1e-10f).Aggregate(renderers[0].Bounds, static (all, box) => all.Include(box));
        if (getLocalBounds)
            (place.LocalPosition, place.LocalRotation, place.LocalScale) = before;
        return bounds;
    }
}

public static class RectTransformUtils
{
    /// <summary>The place in the world to which the content must be moved so that the target stands at the window's place.</summary>
    public static Vector3 GetTargetContentPositionX(Rectangle scrollWindow, Rectangle contentPanel, Rectangle target) =>
        contentPanel.Position + Vector3.UnitX * (scrollWindow.Position.X - target.Position.X);

    /// <summary>The element's box in the space of the target.</summary>
    public static Bounds TransformBoundsTo(this Rectangle? source, Transform target) =>
        source != null && source.SceneObject.IsAlive() ? Around(source, target.ToLocalPoint) : default;

    /// <summary>Whether any part of the element is visible. Touching the edge is enough.</summary>
    public static bool IsVisibleOnScrollRect(this Rectangle element, ScrollView scroll, Camera camera) =>
        Touches(Around(element, camera.ToScreen), Around(scroll.Window, camera.ToScreen));

    /// <inheritdoc cref="IsVisibleOnScrollRect"/>
    public static bool IsVisibleForCamera(this Rectangle element, Camera camera) =>
        Touches(Around(element, camera.ToScreen), Bounds.FromMinMax(Vector3.Zero, new Vector3(camera.PixelSize, 0)));

    public static void CenterItemHorizontally(this ScrollView scroll, Rectangle item)
    {
        LayoutQueue.RebuildNow(scroll.Rectangle);
        scroll.Content.LocalPosition += Vector3.UnitX * (scroll.Window.Rect.Center.X - item.TransformBoundsTo(scroll.Window).Center.X);
    }

    private static bool Touches(Bounds one, Bounds other) =>
        one.Max.X >= other.Min.X && one.Max.Y >= other.Min.Y && one.Min.X <= other.Max.X && one.Min.Y <= other.Max.Y;

    private static Bounds Around(Rectangle element, Func<Vector3, Vector3> convert)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        foreach (ref var corner in corners)
            corner = convert(corner);
        return Bounds.Around(corners);
    }
}

public static class VectorExtensions
{
    /// <summary>Rotates a vector counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 vector, float degrees) =>
        Vector2.Transform(vector, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
}

/// <summary>Converts colours to a single number, with red in the highest byte and alpha in the lowest.</summary>
public static class Color32Extension
{
    public static int ToInt(this (byte R, byte G, byte B, byte A) color) => color.R << 24 | color.G << 16 | color.B << 8 | color.A;

    public static (byte R, byte G, byte B, byte A) ToColor32(this int packed) =>
        ((byte)(packed >> 24), (byte)(packed >> 16), (byte)(packed >> 8), (byte)packed);
}
