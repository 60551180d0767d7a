using Silk.NET.OpenGL;
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// Shows the 3D objects below its element among the pictures of a canvas, at the element's place and size. The objects may reach a little
/// beyond the rectangle.
/// </summary>
public sealed class ModelView : Graphic
{
    private const int Rgba8 = 0x8058;

    // Drawing with twice the pixels gives smooth edges.
    private const float Detail = 2;

    private static readonly List<ModelView> Running = [];
    private static readonly ShaderProperty Haze = "_FogColor";
    private static readonly ShaderProperty Water = "_DepthColorRange";

    private Camera? _eye;
    private RenderTarget? _target;
    private GRBackendTexture? _texture;
    private SKImage? _image;

    /// <summary>How far objects may reach beyond the rectangle, as a share of its size.</summary>
    public float Margin { get; set; } = 0.2f;

    protected internal override float Bleed => Math.Max(Rectangle.Size.X, Rectangle.Size.Y) * Margin;

    internal static void DrawAll()
    {
        if (Running.Count == 0)
            return;
        // The world's haze, water and horizon must not affect objects on a screen, whatever their scale and height.
        var haze = ShaderGlobals.Values.Get(Haze);
        var water = ShaderGlobals.Values.Get(Water);
        var horizon = Horizon.Strength;
        ShaderGlobals.Values.Set(Haze, Color.Clear).Set(Water, Vector4.Zero);
        Horizon.Strength = 0;
        for (var i = 0; i < Running.Count; i++)
            Running[i].DrawObjects();
        ShaderGlobals.Values.Set(Haze, haze).Set(Water, water);
        Horizon.Strength = horizon;
    }

    protected internal override void Draw(Painter painter)
    {
        if (_image == null)
            return;
        var size = painter.Size * (1 + 2 * Margin);
        var corner = -painter.Size * Margin;
        painter.Canvas.DrawImage(
            _image, SKRect.Create(corner.X, corner.Y, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), painter.Tint(Color));
    }

    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled()
    {
        Running.Remove(this);
        Release();
    }

    private void DrawObjects()
    {
        var canvas = SceneObject.GetInParents<UiCanvas>();
        if (canvas == null || Rectangle.Size.X <= 0 || Rectangle.Size.Y <= 0)
            return;
        var scale = canvas.ScaleFactor * Detail * (1 + 2 * Margin);
        Reserve((int)MathF.Ceiling(Rectangle.Size.X * scale), (int)MathF.Ceiling(Rectangle.Size.Y * scale));
        Place(_eye ??= NewEye());
        _eye.Target = _target;
        var screen = canvas.Root.Camera as CanvasCamera;
        screen?.Raise(CameraMoment.BeforeDrawing);
        _eye.Draw(SceneObject);
        screen?.Raise(CameraMoment.AfterDrawing);
    }

    private static Camera NewEye() => new SceneObject("Model camera", transform: new Transform()).Add(new CanvasCamera
    {
        Background = Color.Clear, ShowsShadows = false, CullingMask = Layers.Everything,
    });

    /// <summary>Places the camera so that it sees the element from edge to edge, and everything that stands before or behind it.</summary>
    private void Place(Camera eye)
    {
        var height = Rectangle.Size.Y * MathF.Abs(Rectangle.Scale.Y) * (1 + 2 * Margin);
        var reach = height * 4;
        eye.OrthographicSize = height / 2;
        eye.Near = reach * 0.01f;
        eye.Far = reach * 2;
        eye.Transform.Rotation = Rectangle.Rotation;
        eye.Transform.Position = Rectangle.ToWorldPoint(new Vector3(Rectangle.Rect.Center, 0)) - Rectangle.Forward * reach;
    }

    private void Reserve(int width, int height)
    {
        if (_target != null && _target.Width == width && _target.Height == height)
            return;
        Release();
        _target = new RenderTarget(width, height);
        _texture = new GRBackendTexture(
            width, height, false, new GRGlTextureInfo((uint)TextureTarget.Texture2D, _target.Color.Handle, Rgba8));
        _image = SKImage.FromTexture(CanvasSurface.Context, _texture, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    private void Release()
    {
        _image?.Dispose();
        _texture?.Dispose();
        _target?.Dispose();
        _image = null;
        _texture = null;
        _target = null;
        _eye?.SceneObject.Destroy();
        _eye = null;
    }
}
