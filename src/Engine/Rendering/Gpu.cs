using System.Collections.Concurrent;
using SDL;
using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>The OpenGL context of the window, for the main thread only.</summary>
public static class Gpu
{
    private static readonly ConcurrentQueue<GpuHandle> Lost = new();
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "GDI Generic", "Basic Render"];
    private static GL? _gl;

    public static GL GL => _gl ?? throw new InvalidOperationException("The window isn't open.");

    public static bool IsOpen => _gl != null;

    /// <summary>The number of existing textures, buffers and targets.</summary>
    public static int ObjectCount { get; private set; }

    /// <summary>The number of the current context. Objects that were made for an earlier one are gone.</summary>
    internal static int Generation { get; private set; }

    /// <summary>The graphics card's name, as its driver reports it.</summary>
    public static string Name { get; private set; } = "";

    /// <summary>Whether the processor draws, because there is no graphics card.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>The greatest width and height of a texture in pixels.</summary>
    public static int LargestTexture { get; private set; }

    /// <summary>
    /// An estimate of the card's memory, because OpenGL doesn't report it. A card with textures of this size has at least this much.
    /// </summary>
    public static int MemoryMegabytes => LargestTexture >= 8192 ? 1024 : 256;

    internal static void Open()
    {
        Generation++;
        ObjectCount = 0;
        _gl = GL.GetApi(static name => SDL3.SDL_GL_GetProcAddress(name));
        Name = _gl.GetStringS(StringName.Renderer);
        LargestTexture = _gl.GetInteger(GetPName.MaxTextureSize);
        IsSoftware = SoftwareRenderers.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    internal static void Close()
    {
        PendingRead.CancelAll();
        WorldRenderer.Close();
        DeleteLost();
        ShaderProgram.DropAll();
        _gl?.Dispose();
        _gl = null;
    }

    internal static GpuHandle Create(GpuKind kind)
    {
        ObjectCount++;
        return new GpuHandle(kind, Generation, kind switch
        {
            GpuKind.Buffer => GL.GenBuffer(),
            GpuKind.VertexArray => GL.GenVertexArray(),
            GpuKind.Texture => GL.GenTexture(),
            GpuKind.Renderbuffer => GL.GenRenderbuffer(),
            _ => GL.GenFramebuffer(),
        });
    }

    /// <summary>Called on the garbage collector's thread. The main thread deletes the object at the end of the frame.</summary>
    internal static void Lose(GpuHandle handle) => Lost.Enqueue(handle);

    internal static void DeleteLost()
    {
        while (Lost.TryDequeue(out var handle))
            Delete(handle);
    }

    internal static void Delete(GpuHandle handle)
    {
        if (_gl == null || handle.Generation != Generation)
            return;
        ObjectCount--;
        switch (handle.Kind)
        {
            case GpuKind.Buffer: _gl.DeleteBuffer(handle.Name); break;
            case GpuKind.VertexArray: _gl.DeleteVertexArray(handle.Name); break;
            case GpuKind.Texture: _gl.DeleteTexture(handle.Name); break;
            case GpuKind.Renderbuffer: _gl.DeleteRenderbuffer(handle.Name); break;
            default: _gl.DeleteFramebuffer(handle.Name); break;
        }
    }
}

internal enum GpuKind
{
    Buffer,
    VertexArray,
    Texture,
    Renderbuffer,
    Framebuffer,
}

internal readonly record struct GpuHandle(GpuKind Kind, int Generation, uint Name);
