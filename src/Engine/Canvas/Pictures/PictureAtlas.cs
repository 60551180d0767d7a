using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// Holds many small pictures in one texture, because the graphics card draws neighbours from the same texture in one go. The atlas is
/// filled in rows. When it is full, it is emptied and filled again with what is shown then.
/// </summary>
internal sealed class PictureAtlas : IDisposable
{
    private const int Size = 2048;
    private const int Largest = 400;
    private const int Rgba8 = 0x8058;

    /// <summary>Transparent pixels around each picture, because a scaled picture is smoothed with the pixels beside it.</summary>
    private const int Margin = 1;

    // Pictures outlive an atlas when the game starts again, so the fillings of all atlases are numbered together.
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

    /// <summary>Called before the atlas is emptied: the last moment to draw from it.</summary>
    public Action? BeforeNewFilling { get; set; }

    /// <summary>Returns the picture's area, or null when the picture is too large for the atlas.</summary>
    public SKRect? Place(Picture picture)
    {
        if (picture.Place.Filling == _filling)
            return picture.Place.Area;
        if (picture.Width > Largest || picture.Height > Largest)
            return null;
        FindRoom(picture);
        Upload(picture);
        var area = SKRect.Create(_x + Margin, _y + Margin, picture.Width, picture.Height);
        picture.Place = (_filling, area);
        _x += picture.Width + 2 * Margin;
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
        if (_x + picture.Width + 2 * Margin > Size)
        {
            _x = 0;
            _y += _rowHeight + 2 * Margin;
            _rowHeight = 0;
        }

        if (_y + picture.Height + 2 * Margin > Size)
        {
            // Everything drawn from the old filling must reach the graphics card before it is overwritten.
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
        // The margin is written too, because an older filling may have left something there.
        var width = picture.Width + 2 * Margin;
        var height = picture.Height + 2 * Margin;
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (_pixels.Length < info.BytesSize)
            _pixels = new byte[info.BytesSize];
        var area = _pixels.AsSpan(0, info.BytesSize);
        area.Clear();
        fixed (byte* pixels = area)
            picture.Image.ReadPixels(info, (nint)pixels, info.RowBytes, -Margin, -Margin);
        _texture.Write(area, _x, _y, width, height);
        _context.ResetContext();
    }
}
