using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>A picture in the graphics card's memory that cameras draw into, with depth and stencil.</summary>
public sealed class RenderTarget : IDisposable
{
    private Surface _drawn;
    private Surface? _plain;

    /// <summary>
    /// Creates a target. Several samples smooth the edges. <paramref name="isSmooth"/> decides whether shaders that read the colours mix
    /// neighbouring pixels.
    /// </summary>
    public RenderTarget(int width, int height, int samples = 1, TextureFormat format = TextureFormat.Rgba8, bool isSmooth = true)
    {
        Samples = Math.Max(1, samples);
        Format = format;
        IsSmooth = isSmooth;
        _drawn = NewSurface(width, height, Samples);
    }

    public string Name { get; set; } = "";

    public int Width => _drawn.Width;

    public int Height => _drawn.Height;

    public int Samples { get; }

    public TextureFormat Format { get; }

    public bool IsSmooth { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>
    /// The colours as a texture for other shaders. A target with several samples keeps a plain copy from the first call on.
    /// </summary>
    public Texture Color => Plain.Color!;

    /// <summary>The distances as a texture. See <see cref="Color"/>.</summary>
    public Texture Depth => Plain.Depth!;

    private Surface Plain
    {
        get
        {
            if (Samples == 1)
                return _drawn;
            if (_plain == null)
            {
                _plain = NewSurface(Width, Height, 1);
                Resolve();
            }

            return _plain;
        }
    }

    /// <summary>Changes the size. This deletes the contents and creates new textures.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        Dispose();
        _drawn = NewSurface(width, height, Samples);
        if (_plain != null)
            _plain = NewSurface(width, height, 1);
    }

    public void Clear(Color color)
    {
        Bind();
        GlState.Reset();
        Gpu.GL.ClearColor(color.R, color.G, color.B, color.A);
        Gpu.GL.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        Resolve();
    }

    /// <summary>Copies the colours into another target, or into the window.</summary>
    public void CopyTo(RenderTarget? other)
    {
        Surface.Copy(_drawn, other?._drawn, ClearBufferMask.ColorBufferBit);
        other?.Resolve();
    }

    /// <summary>Copies the colours into a texture on the graphics card. A smaller texture gets the lower left corner.</summary>
    public void CopyColorTo(Texture texture)
    {
        Plain.Bind();
        texture.Bind();
        var width = (uint)Math.Min(Width, texture.Width);
        var height = (uint)Math.Min(Height, texture.Height);
        Gpu.GL.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0, width, height);
    }

    /// <summary>
    /// Reads four bytes for each pixel, red first, from the lowest row up. This waits until the graphics card has finished its work.
    /// </summary>
    public unsafe void Read(Span<byte> pixels)
    {
        if (pixels.Length != Width * Height * 4)
            throw new ArgumentException($"{Width} x {Height} pixels take {Width * Height * 4} bytes, not {pixels.Length}.");
        Plain.Bind();
        Gpu.GL.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        Gpu.GL.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* start = pixels)
            Gpu.GL.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
    }

    /// <summary>Reads like <see cref="Read"/>, but without waiting: the pixels arrive in a later frame.</summary>
    public Task<byte[]> ReadLater()
    {
        Plain.Bind();
        return new PendingRead(Width, Height).Pixels;
    }

    public void Dispose()
    {
        _drawn.Dispose();
        _plain?.Dispose();
    }

    internal void Bind() => _drawn.Bind();

    /// <summary>Updates the plain copy, if anything uses it.</summary>
    internal void Resolve()
    {
        if (_plain != null)
            Surface.Copy(_drawn, _plain, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    private Surface NewSurface(int width, int height, int samples) => new(width, height, samples, Format, IsSmooth);

    /// <summary>A framebuffer with its attachments: textures for a single sample, and otherwise buffers that can't be read.</summary>
    private sealed class Surface : IDisposable
    {
        private readonly GpuObject _framebuffer = new(GpuKind.Framebuffer);
        private readonly List<IDisposable> _parts = [];

        public Surface(int width, int height, int samples, TextureFormat format, bool isSmooth)
        {
            Width = width;
            Height = height;
            Bind();
            if (samples > 1)
            {
                AttachBuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
                AttachBuffer(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8, samples);
            }
            else
            {
                Color = AttachTexture(FramebufferAttachment.ColorAttachment0, format, isSmooth);
                Depth = AttachTexture(FramebufferAttachment.DepthStencilAttachment, TextureFormat.DepthStencil, isSmooth: false);
            }

            if (Gpu.GL.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
                throw new InvalidOperationException($"The graphics card refuses a target of {width} x {height} with {samples} samples.");
        }

        public int Width { get; }

        public int Height { get; }

        public Texture? Color { get; }

        public Texture? Depth { get; }

        public static void Copy(Surface from, Surface? to, ClearBufferMask what)
        {
            var gl = Gpu.GL;
            var (width, height) = to == null ? ((int)Window.Size.X, (int)Window.Size.Y) : (to.Width, to.Height);
            gl.Disable(EnableCap.ScissorTest);
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from._framebuffer.Name);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to?._framebuffer.Name ?? 0);
            gl.BlitFramebuffer(0, 0, from.Width, from.Height, 0, 0, width, height, what, BlitFramebufferFilter.Nearest);
        }

        public void Bind() => Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer.Name);

        public void Dispose()
        {
            _framebuffer.Dispose();
            _parts.ForEach(static part => part.Dispose());
        }

        private void AttachBuffer(FramebufferAttachment place, InternalFormat format, int samples)
        {
            var gl = Gpu.GL;
            var buffer = new GpuObject(GpuKind.Renderbuffer);
            _parts.Add(buffer);
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer.Name);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer.Name);
        }

        private Texture AttachTexture(FramebufferAttachment place, TextureFormat format, bool isSmooth)
        {
            var texture = new Texture(Width, Height, format, isSmooth);
            _parts.Add(texture);
            Gpu.GL.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, texture.Handle, 0);
            return texture;
        }
    }
}
