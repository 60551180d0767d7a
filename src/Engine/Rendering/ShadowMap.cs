using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>How far the sun's light comes, seen from the sun and fitted to what a camera sees.</summary>
internal sealed class ShadowMap : IDisposable
{
    private static readonly ShaderProperty MatrixProperty = "ShadowMatrix";
    private static readonly ShaderProperty TextureProperty = "ShadowTexture";
    private static readonly ShaderProperty SettingsProperty = "ShadowSettings";

    private readonly GpuObject _framebuffer = new(GpuKind.Framebuffer);
    private readonly Texture _depth;
    private readonly DrawList _casters = new();
    private readonly Painter _painter = new();
    private Matrix4x4 _matrix;
    private Matrix4x4 _turn;
    private Bounds _covered;
    private int _age;
    private float _strength;
    private float _texel;

    public ShadowMap(int size)
    {
        _depth = new Texture(size, size, TextureFormat.Depth);
        var gl = Gpu.GL;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        // Beyond the map nothing is shaded.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, [1f, 1, 1, 1]);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer.Name);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _depth.Handle, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public int Size => _depth.Width;

    /// <summary>A weak device draws the map anew only now and then; meanwhile the last one serves, if it reaches far enough.</summary>
    public void Draw(Camera camera, Light sun, List<Renderer> renderers)
    {
        _strength = sun.ShadowStrength;
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(sun.Transform.Rotation));
        var seen = Seen(camera, turn);
        if (++_age < Lighting.ShadowInterval && turn == _turn && Covers(seen))
            return;
        (_age, _turn) = (0, turn);
        Fit(seen);
        _casters.Begin(_matrix, camera.Transform.Position);
        foreach (var renderer in renderers)
        {
            if (renderer.CastsShadows && Layers.Contains(camera.CullingMask & sun.CullingMask, renderer.SceneObject.Layer))
                renderer.AddTo(_casters);
        }

        _casters.Sort();
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer.Name);
        GlState.Reset();
        Gpu.GL.Viewport(0, 0, (uint)Size, (uint)Size);
        Gpu.GL.Clear(ClearBufferMask.DepthBufferBit);
        Gpu.GL.Enable(EnableCap.PolygonOffsetFill);
        Gpu.GL.PolygonOffset(1.5f, 2);
        _painter.Begin(new Painter.View(_matrix, camera.Transform.Position, new Vector2(Size), sun, null), _casters);
        _painter.Draw(_casters, Pass.Depth);
        Gpu.GL.Disable(EnableCap.PolygonOffsetFill);
    }

    public void Apply(ShaderProgram program)
    {
        program.Set(MatrixProperty, _matrix);
        program.Set(TextureProperty, _depth);
        program.Set(SettingsProperty, new Vector4(1f / Size, _strength, _texel, 0));
    }

    public static void ApplyNone(ShaderProgram program) => program.Set(SettingsProperty, Vector4.Zero);

    public void Dispose()
    {
        _framebuffer.Dispose();
        _depth.Dispose();
        _painter.Close();
    }

    /// <summary>
    /// A square around the seen part of the world. It moves by whole pixels of the map and grows in steps, or the edges of
    /// shadows would crawl while the camera moves.
    /// </summary>
    private void Fit(in Bounds seen)
    {
        const float Reach = 120;
        // Room for the camera to move before the map is drawn again.
        var margin = Lighting.ShadowInterval > 1 ? 1.1f : 1;
        var width = MathF.Ceiling(Math.Max(seen.Size.X, seen.Size.Y) * margin / 8) * 8;
        _texel = width / Size;
        var x = MathF.Floor(seen.Center.X / _texel) * _texel;
        var y = MathF.Floor(seen.Center.Y / _texel) * _texel;
        _covered = new Bounds(new Vector3(x, y, 0), new Vector3(width, width, 0));
        var view = _turn;
        view.Translation = new Vector3(-x, -y, -(seen.Min.Z - Reach));
        _matrix = view * Projections.Orthographic(width / 2, 1, 0, seen.Size.Z + Reach);
    }

    private bool Covers(in Bounds seen) => seen.Min.X >= _covered.Min.X && seen.Min.Y >= _covered.Min.Y
        && seen.Max.X <= _covered.Max.X && seen.Max.Y <= _covered.Max.Y
        // A map for a far wider view would be too coarse for a near one.
        && Math.Max(seen.Size.X, seen.Size.Y) > _covered.Size.X * 0.7f;

    private static Bounds Seen(Camera camera, in Matrix4x4 turn)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        var size = camera.PixelSize;
        for (var i = 0; i < 4; i++)
        {
            var ray = camera.ToRay(size * new Vector2(i & 1, i >> 1));
            var length = Lighting.ShadowDistance / Math.Max(0.1f, Vector3.Dot(ray.Direction, camera.Transform.Forward));
            corners[i * 2] = Vector3.Transform(ray.Origin, turn);
            corners[i * 2 + 1] = Vector3.Transform(ray.At(length), turn);
        }

        return Bounds.Around(corners);
    }
}
