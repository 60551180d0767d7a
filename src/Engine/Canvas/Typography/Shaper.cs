using System.Globalization;
using System.Text;
using Buffer = HarfBuzzSharp.Buffer;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>Turns text into glyphs.</summary>
internal static class Shaper
{
    private static readonly Buffer Buffer = new();
    private static readonly List<Piece> Pieces = [];
    private static readonly List<int> Missing = [];

    /// <summary>Returns the number of letters.</summary>
    public static int Shape(Label label, List<Glyph> glyphs)
    {
        glyphs.Clear();
        Pieces.Clear();
        Missing.Clear();
        var style = label.Style;
        if (label.HasTags && label.Text.Contains('<', StringComparison.Ordinal))
            Markup.Read(label.Text, style.Size, Pieces);
        else
            Pieces.Add(new Piece(label.Text, null, style.Size));

        var letters = 0;
        foreach (var piece in Pieces)
        {
            if (piece.Icon != null)
                glyphs.Add(NewIcon(piece, style, letters++));
            else
                Shape(piece, label, glyphs, ref letters);
        }

        return letters;
    }

    /// <summary>
    /// Reports characters that no font has. Call this when the text is complete, because a listener may add a font and shape the label
    /// again.
    /// </summary>
    public static void ReportMissing(Label label)
    {
        if (Missing.Count == 0)
            return;
        int[] characters = [.. Missing];
        Missing.Clear();
        foreach (var character in characters)
            Fonts.ReportMissing(character, label);
    }

    private static Glyph NewIcon(in Piece piece, TextStyle style, int letter) => new()
    {
        Font = style.Font ?? Fonts.Default,
        Icon = Icons.Find(piece.Icon!),
        Size = piece.Size,
        Advance = piece.Size * 1.1f,
        Letter = letter,
        Character = '\uFFFC',
    };

    /// <summary>Cuts the text into parts that use one font each.</summary>
    private static void Shape(in Piece piece, Label label, List<Glyph> glyphs, ref int letters)
    {
        var first = label.Style.Font ?? Fonts.Default;
        var text = piece.Text;
        var (start, current) = (0, first);
        for (var i = 0; i < text.Length; i += char.IsSurrogatePair(text, i) ? 2 : 1)
        {
            var character = char.IsSurrogatePair(text, i) ? char.ConvertToUtf32(text, i) : text[i];
            // Accents stay with their letter and blanks with their neighbours, whatever font they would take alone.
            if (IsCarried(character))
                continue;
            var font = Fonts.Find(first, character);
            if (font == null)
                Missing.Add(character);
            if ((font ?? first) == current)
                continue;
            Shape(text.AsSpan(start, i - start), piece, current, glyphs, ref letters);
            start = i;
            current = font ?? first;
        }

        Shape(text.AsSpan(start), piece, current, glyphs, ref letters);
    }

    private static bool IsCarried(int character) => character <= ' ' || CharUnicodeInfo.GetUnicodeCategory(character)
        is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;

    private static void Shape(ReadOnlySpan<char> text, in Piece piece, Font font, List<Glyph> glyphs, ref int letters)
    {
        if (text.IsEmpty)
            return;
        Buffer.ClearContents();
        Buffer.AddUtf16(text);
        Buffer.GuessSegmentProperties();
        font.Shape(Buffer);

        var scale = piece.Size / font.UnitsPerEm;
        var infos = Buffer.GetGlyphInfoSpan();
        var positions = Buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var cluster = (int)infos[i].Cluster;
            var character = text[cluster];
            glyphs.Add(new Glyph
            {
                Font = font,
                Id = (ushort)infos[i].Codepoint,
                Size = piece.Size,
                Advance = character == '\n' ? 0 : positions[i].XAdvance * scale,
                Offset = new Vector2(positions[i].XOffset, -positions[i].YOffset) * scale,
                Color = piece.Color,
                Letter = letters + CountLetters(text[..cluster]),
                Character = character,
            });
        }

        letters += CountLetters(text);
    }

    private static int CountLetters(ReadOnlySpan<char> text)
    {
        if (Ascii.IsValid(text))
            return text.Length;
        var count = 0;
        for (; !text.IsEmpty; count++)
            text = text[StringInfo.GetNextTextElementLength(text)..];
        return count;
    }
}
