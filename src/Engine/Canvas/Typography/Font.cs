using HarfBuzzSharp;
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>One weight of a typeface.</summary>
public sealed class Font
{
    private static readonly Feature[] Features = [Feature.Parse("-liga"), Feature.Parse("-clig")];

    private readonly SKTypeface _typeface;
    private readonly HarfBuzzSharp.Font _shaper;
    private readonly Dictionary<float, SKFont> _sizes = [];

    public Font(string name, byte[] file)
        : this(name, SKTypeface.FromData(SKData.CreateCopy(file)) ?? throw new InvalidDataException($"\"{name}\" is not a font."))
    {
    }

    internal Font(string name, SKTypeface typeface)
    {
        Name = name;
        _typeface = typeface;
        IsColored = typeface.GetTableTags().Any(static tag => tag == Tag.Parse("CBDT") || tag == Tag.Parse("COLR") || tag == Tag.Parse("sbix"));
        var face = new Face(ReadTable);
        _shaper = new HarfBuzzSharp.Font(face);
        _shaper.SetFunctionsOpenType();
        UnitsPerEm = face.UnitsPerEm;
        _shaper.SetScale(UnitsPerEm, UnitsPerEm);
        var metrics = At(100).Metrics;
        Ascent = -metrics.Ascent / 100;
        Descent = metrics.Descent / 100;
        CapHeight = metrics.CapHeight / 100;
    }

    public string Name { get; }

    /// <summary>The height above the baseline, for a font size of 1.</summary>
    public float Ascent { get; }

    /// <summary>The depth below the baseline, for a font size of 1.</summary>
    public float Descent { get; }

    /// <summary>The height of a capital letter, for a font size of 1.</summary>
    public float CapHeight { get; }

    /// <summary>Whether the letters are small pictures with colours of their own, as emoji are.</summary>
    internal bool IsColored { get; }

    internal int UnitsPerEm { get; }

    /// <summary>The glyph of a blank.</summary>
    internal ushort Blank => At(1).GetGlyph(' ');

    public bool Has(int character) => At(1).ContainsGlyph(character);

    /// <summary>The font in a size, for drawing. The result is shared and must not be changed.</summary>
    internal SKFont At(float size)
    {
        if (_sizes.TryGetValue(size, out var font))
            return font;
        return _sizes[size] = new SKFont(_typeface, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
    }

    /// <summary>The shaper keeps the tables that it needs, so it gets copies that the garbage collector doesn't move.</summary>
    private unsafe Blob? ReadTable(Face face, Tag tag)
    {
        if (!_typeface.TryGetTableData(tag, out var table))
            return null;
        fixed (byte* start = table)
            return new Blob((nint)start, table.Length, MemoryMode.Duplicate);
    }

    /// <summary>Fills the buffer with glyphs, whose places count in <see cref="UnitsPerEm"/>.</summary>
    internal void Shape(HarfBuzzSharp.Buffer buffer) => _shaper.Shape(buffer, Features);
}
