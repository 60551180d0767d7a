using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>A picture in the graphics card's memory that cameras draw into, with depth and stencil.</summary>
public sealed class RenderTarget : IDisposable
{
    private readonly GpuObject _framebuffer = new(GpuKind.Framebuffer);
    private readonly GpuObject _color;
    private readonly GpuObject _depth = new(GpuKind.Renderbuffer);

    /// <summary>With more than one sample the edges are smooth, but the colours must be copied out to be read.</summary>
    public RenderTarget(int width, int height, int samples = 1)
    {
        (Width, Height, Samples) = (width, height, samples);
        _color = new GpuObject(samples > 1 ? GpuKind.Renderbuffer : GpuKind.Texture);
        var gl = Gpu.GL;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer.Name);
        if (samples > 1)
            AttachSampledColor(gl);
        else
            AttachTexture(gl);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth.Name);
        Reserve(gl, InternalFormat.Depth24Stencil8);
        Attach(gl, FramebufferAttachment.DepthStencilAttachment, _depth);
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"The graphics card refuses a target of {width} x {height} with {samples} samples.");
    }

    public int Width { get; }

    public int Height { get; }

    public int Samples { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>The GL texture with the colours; 0 for a target with several samples.</summary>
    public uint ColorTexture => Samples > 1 ? 0 : _color.Name;

    public void Dispose()
    {
        _framebuffer.Dispose();
        _color.Dispose();
        _depth.Dispose();
    }

    internal void Bind() => Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer.Name);

    /// <summary>Copies the colours into another target, or into the window.</summary>
    public void CopyTo(RenderTarget? other)
    {
        var gl = Gpu.GL;
        var size = other?.Size ?? Window.Size;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _framebuffer.Name);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other?._framebuffer.Name ?? 0);
        gl.BlitFramebuffer(
            0, 0, Width, Height, 0, 0, (int)size.X, (int)size.Y, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    private void AttachSampledColor(GL gl)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _color.Name);
        Reserve(gl, InternalFormat.Rgba8);
        Attach(gl, FramebufferAttachment.ColorAttachment0, _color);
    }

    private static void Attach(GL gl, FramebufferAttachment place, GpuObject renderbuffer) =>
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, renderbuffer.Name);

    private unsafe void AttachTexture(GL gl)
    {
        gl.BindTexture(TextureTarget.Texture2D, _color.Name);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, _color.Name, 0);
    }

    private void Reserve(GL gl, InternalFormat format)
    {
        if (Samples > 1)
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)Width, (uint)Height);
        else
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)Width, (uint)Height);
    }
}
