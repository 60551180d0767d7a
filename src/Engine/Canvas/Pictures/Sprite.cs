using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// A picture for the canvas, either drawn or photographed. It is rendered again, sharply, for each size in which it is shown.
/// </summary>
public sealed class Sprite : EngineObject, IDisposable
{
    // An icon appears in only a few sizes, but an animated size must not fill the memory.
    private const int SizesKept = 4;

    // A picture of this size takes 64 MB.
    private const int MostPixelsInFile = 1 << 24;

    private static readonly SKPaint WithoutColors = new()
    {
        ColorFilter = SKColorFilter.CreateColorMatrix([.. Brightness, .. Brightness, .. Brightness, 0, 0, 0, 1, 0]),
    };

    private readonly Sprite? _colored;
    private readonly Lazy<SKPicture>? _drawing;
    private readonly List<Picture> _sizes = [];
    private SKImage? _image;
    private Sprite? _grey;

    private Sprite(string name, Vector2 size)
    {
        Name = name;
        Size = size;
    }

    /// <summary>Creates a sprite from an image, which the sprite owns from now on.</summary>
    public Sprite(string name, SKImage image) : this(name, new Vector2(image.Width, image.Height)) => _image = image;

    private Sprite(string name, Vector2 size, Lazy<SKPicture> drawing) : this(name, size) => _drawing = drawing;

    private Sprite(Sprite colored) : this(colored.Name, colored.Size) => _colored = colored;

    public string Name { get; }

    /// <summary>The same picture without its colours and a little paler. It is disposed together with this one.</summary>
    public Sprite Grey => _grey ??= new Sprite(this);

    private static float[] Brightness => [0.24f, 0.47f, 0.09f, 0, 0.2f];

    /// <summary>The size in the picture's own units. Only the shape matters where it is shown.</summary>
    public Vector2 Size { get; private set; }

    public static Sprite FromSvg(string name, ReadOnlySpan<byte> text)
    {
        var drawing = ReadSvg(name, Encoding.UTF8.GetString(text));
        return new Sprite(name, new Vector2(drawing.CullRect.Width, drawing.CullRect.Height), new Lazy<SKPicture>(drawing));
    }

    /// <summary>Creates a sprite whose text is only read when it is shown, for pictures that are seldom seen.</summary>
    public static Sprite FromSvgWhenShown(string name, Vector2 size, string text) => new(name, size, new(() => ReadSvg(name, text)));

    /// <exception cref="InvalidDataException">The file isn't a picture, or it is too large.</exception>
    public static Sprite FromImageFile(string name, ReadOnlySpan<byte> bytes)
    {
        // The pixels are only read when the picture is shown.
        var image = SKImage.FromEncodedData(bytes) ?? throw new InvalidDataException($"\"{name}\" is not a picture.");
        if ((long)image.Width * image.Height <= MostPixelsInFile)
            return new(name, image);
        image.Dispose();
        throw new InvalidDataException($"\"{name}\" has too many pixels.");
    }

    /// <summary>
    /// Replaces this picture, wherever it is shown, with that of the other sprite. The other sprite can't be used afterwards.
    /// </summary>
    public void TakePictureOf(Sprite other)
    {
        DropSizes();
        _grey?.DropSizes();
        (_image, other._image, Size) = (other._image, _image, other.Size);
        _grey?.Size = Size;
        other.Dispose();
    }

    public void Dispose()
    {
        DropSizes();
        _grey?.Dispose();
        _image?.Dispose();
        IsDestroyed = true;
    }

    /// <summary>The picture with this many pixels. The sprite keeps ownership.</summary>
    internal Picture At(int width, int height)
    {
        for (var i = 0; i < _sizes.Count; i++)
        {
            if (_sizes[i].Width == width && _sizes[i].Height == height)
                return _sizes[i];
        }

        if (_sizes.Count == SizesKept)
        {
            _sizes[0].Dispose();
            _sizes.RemoveAt(0);
        }

        var made = new Picture(Make(width, height));
        _sizes.Add(made);
        return made;
    }

    private static SKPicture ReadSvg(string name, string text) =>
        new SKSvg().FromSvg(text) ?? throw new InvalidDataException($"\"{name}\" is not an SVG picture.");

    private SKImage Make(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        if (_colored != null)
        {
            surface.Canvas.DrawImage(_colored.At(width, height).Image, 0, 0, SKSamplingOptions.Default, WithoutColors);
            return surface.Snapshot();
        }

        surface.Canvas.Scale(width / Size.X, height / Size.Y);
        if (_drawing != null)
            surface.Canvas.DrawPicture(_drawing.Value);
        else
            surface.Canvas.DrawImage(_image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.Snapshot();
    }

    private void DropSizes()
    {
        foreach (var image in _sizes)
            image.Dispose();
        _sizes.Clear();
    }
}
