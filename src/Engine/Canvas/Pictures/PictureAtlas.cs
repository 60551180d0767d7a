using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// Many small pictures on one texture: the graphics card draws neighbours from the same texture in one go. It is filled in rows;
/// when it is full, it starts anew with what is shown then.
/// </summary>
internal sealed class PictureAtlas : IDisposable
{
    private const int Size = 2048;
    private const int Largest = 400;
    private const int Rgba8 = 0x8058;

    // Pictures outlive an atlas when the game starts again, so no two atlases may number a filling alike.
    private static int _fillings;

    private readonly GRContext _context;
    private readonly Texture _texture = new(Size, Size);
    private readonly GRBackendTexture _backend;
    private byte[] _pixels = [];
    private int _x;
    private int _y;
    private int _rowHeight;
    private int _filling = ++_fillings;

    public PictureAtlas(GRContext context)
    {
        _context = context;
        var info = new GRGlTextureInfo((uint)Silk.NET.OpenGL.TextureTarget.Texture2D, _texture.Handle, Rgba8);
        _backend = new GRBackendTexture(Size, Size, false, info);
        Image = SKImage.FromTexture(context, _backend, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    public SKImage Image { get; }

    /// <summary>The last moment for drawing what lies here.</summary>
    public Action? BeforeNewFilling { get; set; }

    /// <summary>The picture's area, or null when it is too large to be kept here.</summary>
    public SKRect? Place(Picture picture)
    {
        if (picture.Place.Filling == _filling)
            return picture.Place.Area;
        if (picture.Width > Largest || picture.Height > Largest)
            return null;
        FindRoom(picture);
        Upload(picture);
        var area = SKRect.Create(_x, _y, picture.Width, picture.Height);
        picture.Place = (_filling, area);
        _x += picture.Width + 1;
        return area;
    }

    public void Dispose()
    {
        Image.Dispose();
        _backend.Dispose();
        _texture.Dispose();
    }

    private void FindRoom(Picture picture)
    {
        if (_x + picture.Width > Size)
        {
            _x = 0;
            _y += _rowHeight + 1;
            _rowHeight = 0;
        }

        if (_y + picture.Height > Size)
        {
            // What has been drawn from the old filling must reach the card before it is overwritten.
            BeforeNewFilling?.Invoke();
            _context.Flush();
            _x = 0;
            _y = 0;
            _rowHeight = 0;
            _filling = ++_fillings;
        }

        _rowHeight = Math.Max(_rowHeight, picture.Height);
    }

    private unsafe void Upload(Picture picture)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (_pixels.Length < info.BytesSize)
            _pixels = new byte[info.BytesSize];
        fixed (byte* pixels = _pixels)
            picture.Image.ReadPixels(info, (nint)pixels, info.RowBytes, 0, 0);
        _texture.Write(_pixels.AsSpan(0, info.BytesSize), _x, _y, picture.Width, picture.Height);
        _context.ResetContext();
    }
}
