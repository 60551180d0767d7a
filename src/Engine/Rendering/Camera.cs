namespace Pallmere.Engine.Rendering;

public enum ClearMode
{
    Color,
    Depth,
    Nothing,
}

/// <summary>The moments in a camera's frame at which other code can add to the picture.</summary>
public enum CameraMoment
{
    /// <summary>Before the camera selects what it sees: the last chance to change the scene.</summary>
    BeforeCull,
    BeforeDrawing,
    /// <summary>After everything opaque is drawn, and before anything transparent is.</summary>
    AfterOpaque,
    AfterDrawing,
}

/// <summary>An eye that looks along its object's forward direction.</summary>
public class Camera : Component
{
    public const string MainTag = "MainCamera";

    private readonly Action<Camera>?[] _listeners = new Action<Camera>?[4];

    /// <summary>The first active camera whose object has the tag <see cref="MainTag"/>.</summary>
    public static Camera? Main => WorldRenderer.Cameras.Find(static camera => camera.SceneObject.Tag == MainTag);

    /// <summary>Cameras with a lower order draw first.</summary>
    public int Order { get; set; }

    public uint CullingMask { get; set; } = Layers.Everything & ~Layers.MaskOf(Layers.UI);

    public ClearMode ClearMode { get; set; }

    public Color Background { get; set; } = new(0.62f, 0.8f, 0.93f);

    /// <summary>The vertical view angle in degrees.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>World units from the middle to the upper edge of the picture. Above 0, the camera has no perspective.</summary>
    public float OrthographicSize { get; set; }

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 500;

    /// <summary>What the camera draws into; null is the window.</summary>
    public RenderTarget? Target { get; set; }

    public bool ShowsShadows { get; set; } = true;

    /// <summary>The shadow map, created when the camera first needs it.</summary>
    internal ShadowMap? Shadows { get; set; }

    public Vector2 PixelSize => Target?.Size ?? Window.Size;

    public Matrix4x4 View
    {
        get
        {
            // The world and the camera's space are both left-handed: x right, y up, z into the picture.
            var eye = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            eye.Translation = Transform.Position;
            return Matrix4x4.Invert(eye, out var view) ? view : Matrix4x4.Identity;
        }
    }

    public Matrix4x4 Projection => Projections.Create(this);

    public Matrix4x4 ViewProjection => View * Projection;

    /// <summary>The pixel of a world point, counted from the lower left corner; z is the distance into the picture.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var clip = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        var depth = Vector3.Transform(world, View).Z;
        var scale = clip.W == 0 ? 0 : 0.5f / clip.W;
        return new Vector3((clip.X * scale + 0.5f) * PixelSize.X, (clip.Y * scale + 0.5f) * PixelSize.Y, depth);
    }

    /// <summary>The ray through a pixel, which starts at the near plane.</summary>
    public Ray ToRay(Vector2 screen)
    {
        if (!Matrix4x4.Invert(ViewProjection, out var back))
            return new Ray(Transform.Position, Transform.Forward);
        var point = screen / PixelSize * 2 - Vector2.One;
        var near = Unproject(new Vector4(point, -1, 1), back);
        var far = Unproject(new Vector4(point, 1, 1), back);
        return new Ray(near, far - near);
    }

    public void Listen(CameraMoment moment, Action<Camera> listener) => _listeners[(int)moment] += listener;

    public void StopListening(CameraMoment moment, Action<Camera> listener) => _listeners[(int)moment] -= listener;

    /// <summary>
    /// Draws into the target at once, even while the camera is switched off. If a tree is given, only its objects are drawn.
    /// </summary>
    public void Draw(SceneObject? tree = null) => WorldRenderer.Draw(this, tree);

    internal bool Listens(CameraMoment moment) => _listeners[(int)moment] != null;

    internal void Raise(CameraMoment moment)
    {
        if (_listeners[(int)moment] is { } listener)
            Guard.Call((listener, this), static call => call.listener(call.Item2));
    }

    protected override void OnEnabled() => WorldRenderer.Cameras.Add(this);

    protected override void OnDisabled() => WorldRenderer.Cameras.Remove(this);

    protected override void OnDestroyed()
    {
        Shadows?.Dispose();
        Shadows = null;
    }

    private static Vector3 Unproject(Vector4 clip, in Matrix4x4 back)
    {
        var point = Vector4.Transform(clip, back);
        return new Vector3(point.X, point.Y, point.Z) / point.W;
    }
}
