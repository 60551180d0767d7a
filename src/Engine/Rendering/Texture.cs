using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

public enum TextureFormat
{
    Rgba8,
    /// <summary>One channel from 0 to 1, which shaders read as red.</summary>
    R8,
    /// <summary>Colours that may be brighter than white, without opacity. For render targets only.</summary>
    Bright,
    /// <summary>One exact number for each pixel. For render targets only.</summary>
    Number,
    Depth,
    DepthStencil,
}

/// <summary>A picture on the graphics card. Its first row is the lowest.</summary>
public sealed class Texture : IDisposable
{
    private static Texture? _white;

    private readonly GpuObject _texture = new(GpuKind.Texture);

    /// <summary>Creates a texture. Smooth ones mix neighbouring pixels; the others show them as squares.</summary>
    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba8, bool isSmooth = true, bool repeats = false)
    {
        Format = format;
        IsSmooth = isSmooth;
        Resize(width, height);
        var gl = Gpu.GL;
        var filter = (int)(isSmooth ? GLEnum.Linear : GLEnum.Nearest);
        var wrap = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public TextureFormat Format { get; }

    public bool IsSmooth { get; }

    public string Name { get; set; } = "";

    /// <summary>The texture's number in GL.</summary>
    public uint Handle => _texture.Name;

    /// <summary>False when the window that the texture was made for has been closed.</summary>
    public bool IsValid => _texture.IsValid;

    internal static Texture White
    {
        get
        {
            if (_white is { IsValid: true })
                return _white;
            _white = new Texture(1, 1, isSmooth: false);
            _white.Write([255, 255, 255, 255]);
            return _white;
        }
    }

    public int BytesPerPixel => Format == TextureFormat.R8 ? 1 : 4;

    /// <summary>Changes the size, which deletes the contents.</summary>
    public unsafe void Resize(int width, int height)
    {
        if (width < 1 || height < 1)
            throw new ArgumentException($"A texture can't be {width} x {height} pixels large.");
        Width = width;
        Height = height;
        Bind();
        var (inner, outer, type) = Layout();
        Gpu.GL.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)width, (uint)height, 0, outer, type, null);
    }

    public void Write(ReadOnlySpan<byte> pixels) => Write(pixels, 0, 0, Width, Height);

    /// <summary>Replaces a part of the picture.</summary>
    public unsafe void Write(ReadOnlySpan<byte> pixels, int x, int y, int width, int height)
    {
        if (pixels.Length != width * height * BytesPerPixel)
            throw new ArgumentException($"{width} x {height} pixels take {width * height * BytesPerPixel} bytes, not {pixels.Length}.");
        Bind();
        var (_, outer, type) = Layout();
        Gpu.GL.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        Gpu.GL.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        fixed (byte* start = pixels)
            Gpu.GL.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, outer, type, start);
    }

    /// <summary>Copies the pixels from the graphics card, after waiting until it has finished its work.</summary>
    public unsafe void Read(Span<byte> pixels)
    {
        if (pixels.Length != Width * Height * BytesPerPixel)
            throw new ArgumentException($"{Width} x {Height} pixels take {Width * Height * BytesPerPixel} bytes, not {pixels.Length}.");
        Bind();
        var (_, outer, type) = Layout();
        Gpu.GL.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        Gpu.GL.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* start = pixels)
            Gpu.GL.GetTexImage(TextureTarget.Texture2D, 0, outer, type, start);
    }

    public void Dispose() => _texture.Dispose();

    internal static void CloseWhite()
    {
        _white?.Dispose();
        _white = null;
    }

    internal void Bind() => Gpu.GL.BindTexture(TextureTarget.Texture2D, _texture.Name);

    private (InternalFormat Inner, PixelFormat Outer, PixelType Type) Layout() => Format switch
    {
        TextureFormat.R8 => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
        TextureFormat.Bright => (InternalFormat.R11fG11fB10f, PixelFormat.Rgb, PixelType.Float),
        TextureFormat.Number => (InternalFormat.R32f, PixelFormat.Red, PixelType.Float),
        TextureFormat.Depth => (InternalFormat.DepthComponent16, PixelFormat.DepthComponent, PixelType.UnsignedShort),
        TextureFormat.DepthStencil => (InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248),
        _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
    };
}
