namespace Pallmere.Game.World;

/// <summary>Moves a model in front of a camera until it fills the picture.</summary>
internal static class ModelFraming
{
    // Each move changes the perspective a little, so the model is moved several times.
    private const int Rounds = 3;

    /// <param name="share">The share of the model's height that is visible, from the top. The lower edge of the picture cuts off the
    /// rest.</param>
    /// <param name="margin">The empty border in pixels.</param>
    public static void Fit(SceneObject model, Camera camera, float share, float margin)
    {
        var corners = CornersOf(model, share);
        if (corners.Length == 0)
            return;
        var place = model.Transform;
        var eye = camera.Transform;
        var room = camera.PixelSize - new Vector2(2 * margin);
        var offset = Vector3.Zero;
        var distance = Vector3.Dot(Bounds.Around(corners).Center - eye.Position, eye.Forward);
        for (var round = 0; round < Rounds; round++)
        {
            var seen = Seen(corners, offset, camera);
            var zoom = Math.Min(room.X / seen.Width, room.Y / seen.Height);
            var unitsPerPixel = 2 * distance * float.TanPi(camera.FieldOfView / 360) / camera.PixelSize.Y;
            var sinking = share < 1 ? (camera.PixelSize.Y / zoom - seen.Height) / 2 : 0;
            var aside = (seen.Center - camera.PixelSize / 2 + new Vector2(0, sinking)) * unitsPerPixel;
            offset += eye.Rotation.Rotate(new Vector3(-aside, distance / zoom - distance));
            distance /= zoom;
        }

        place.Position += offset;
    }

    private static Vector3[] CornersOf(SceneObject model, float share)
    {
        var corners = model.GetAllInChildren<Renderer>().Where(static renderer => renderer.Enabled)
            .SelectMany(static renderer => renderer.Pieces)
            .SelectMany(static piece => piece.Mesh.Vertices.Select(vertex => piece.Place.ToWorldPoint(vertex.Position))).ToArray();
        var whole = Bounds.Around(corners);
        return share >= 1 ? corners : Array.FindAll(corners, corner => corner.Y >= whole.Max.Y - share * whole.Size.Y);
    }

    private static Rect Seen(Vector3[] corners, Vector3 offset, Camera camera)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        var projection = Matrix4x4.CreateTranslation(offset) * camera.ViewProjection;
        foreach (var corner in corners)
        {
            var clip = Vector4.Transform(corner, projection);
            var point = new Vector2(clip.X, clip.Y) / clip.W;
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        return Rect.FromCorners((min + Vector2.One) / 2 * camera.PixelSize, (max + Vector2.One) / 2 * camera.PixelSize);
    }
}
