using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>Draws the world for each camera, then copies the picture to the window.</summary>
internal static class WorldRenderer
{
    private const int Samples = 4;

    private static readonly DrawList Visible = new();
    private static RenderTarget? _picture;
    private static GpuObject? _instanceBuffer;

    public static List<MeshRenderer> Renderers { get; } = [];

    public static List<Camera> Cameras { get; } = [];

    public static void Draw()
    {
        ResizePicture();
        Cameras.Sort(static (left, right) => left.Order.CompareTo(right.Order));
        foreach (var camera in Cameras)
            Draw(camera);
        if (Cameras.Exists(static camera => camera.Target == null))
            _picture!.CopyTo(null);
        else
            ClearWindow();
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public static void Close()
    {
        _picture?.Dispose();
        _instanceBuffer?.Dispose();
        _picture = null;
        _instanceBuffer = null;
    }

    private static void Draw(Camera camera)
    {
        (camera.Target ?? _picture!).Bind();
        SetState(camera);
        Clear(camera);
        Visible.Fill(camera, Renderers);
        if (Visible.Items.IsEmpty)
            return;
        Upload(Visible.Instances);
        var program = ShaderProgram.Get("Lit");
        program.Use();
        program.Set("ViewProjection", camera.ViewProjection);
        program.Set("CameraPosition", camera.Transform.Position);
        Lighting.Apply(program);
        DrawBatches(program, Visible.Items);
    }

    private static void DrawBatches(ShaderProgram program, ReadOnlySpan<DrawList.Item> items)
    {
        for (int first = 0, end; first < items.Length; first = end)
        {
            var (mesh, material, _) = items[first];
            for (end = first + 1; end < items.Length && items[end].Mesh == mesh && items[end].Material == material;)
                end++;
            material.Apply(program);
            SetBlending(material.IsTransparent);
            mesh.Bind();
            DrawInstances(mesh, first, end - first);
        }
    }

    private static unsafe void DrawInstances(Mesh mesh, int first, int count)
    {
        var gl = Gpu.GL;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _instanceBuffer!.Name);
        for (var i = 0u; i < 4; i++)
        {
            var start = first * sizeof(Instance) + i * sizeof(Vector4);
            gl.VertexAttribPointer(VertexSlot.Instance + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)start);
            gl.EnableVertexAttribArray(VertexSlot.Instance + i);
            gl.VertexAttribDivisor(VertexSlot.Instance + i, 1);
        }

        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)mesh.Indices.Length, DrawElementsType.UnsignedInt, null, (uint)count);
    }

    private static void Upload(ReadOnlySpan<Instance> instances)
    {
        _instanceBuffer ??= new GpuObject(GpuKind.Buffer);
        Gpu.GL.BindBuffer(BufferTargetARB.ArrayBuffer, _instanceBuffer.Name);
        Gpu.GL.BufferData(BufferTargetARB.ArrayBuffer, instances, BufferUsageARB.StreamDraw);
    }

    /// <summary>Skia leaves its own state behind, so every switch that the world relies on is set here.</summary>
    private static void SetState(Camera camera)
    {
        var gl = Gpu.GL;
        gl.Viewport(0, 0, (uint)camera.PixelSize.X, (uint)camera.PixelSize.Y);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Enable(EnableCap.Multisample);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(TriangleFace.Back);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.ColorMask(true, true, true, true);
        gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        SetBlending(false);
    }

    private static void SetBlending(bool on)
    {
        if (on)
            Gpu.GL.Enable(EnableCap.Blend);
        else
            Gpu.GL.Disable(EnableCap.Blend);
        Gpu.GL.DepthMask(!on);
    }

    private static void Clear(Camera camera)
    {
        var what = camera.ClearMode switch
        {
            ClearMode.Color => ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit,
            ClearMode.Depth => ClearBufferMask.DepthBufferBit,
            _ => ClearBufferMask.None,
        };
        var color = camera.Background;
        Gpu.GL.ClearColor(color.R, color.G, color.B, color.A);
        Gpu.GL.Clear(what);
    }

    private static void ClearWindow()
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Gpu.GL.ClearColor(0, 0, 0, 1);
        Gpu.GL.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.StencilBufferBit);
    }

    private static void ResizePicture()
    {
        if (_picture != null && _picture.Size == Window.Size)
            return;
        _picture?.Dispose();
        _picture = new RenderTarget((int)Window.Size.X, (int)Window.Size.Y, Samples);
    }
}
