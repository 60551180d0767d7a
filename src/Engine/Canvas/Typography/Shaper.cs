using System.Globalization;
using System.Text;
using HarfBuzzSharp;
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
        Font = style.FontOrDefault,
        Icon = Icons.Find(piece.Icon!),
        Size = piece.Size,
        Advance = piece.Size * 1.1f,
        Letter = letter,
        Character = '\uFFFC',
    };

    /// <summary>Cuts the text into parts that use one font and run in one direction.</summary>
    private static void Shape(in Piece piece, Label label, List<Glyph> glyphs, ref int letters)
    {
        var first = label.Style.FontOrDefault;
        var text = piece.Text;
        var levels = ReadingOrder.LevelsOf(text);
        var start = 0;
        var current = first;
        var currentLevel = levels?[0] ?? 0;
        // A letter with its accents, and an emoji with all that is joined to it, take the font of their first character.
        for (var i = 0; i < text.Length; i += StringInfo.GetNextTextElementLength(text, i))
        {
            var font = FindFont(text.AsSpan(i), first, current);
            var level = levels?[i] ?? 0;
            if (font == current && level == currentLevel)
                continue;
            Shape(text.AsSpan(start, i - start), piece, current, currentLevel, glyphs, ref letters);
            start = i;
            current = font;
            currentLevel = level;
        }

        Shape(text.AsSpan(start), piece, current, currentLevel, glyphs, ref letters);
    }

    private static Font FindFont(ReadOnlySpan<char> text, Font first, Font current)
    {
        Rune.DecodeFromUtf16(text, out var character, out _);
        // Accents and invisible signs stay with their neighbours, whatever font they would take alone.
        if (character.Value < ' ' || Rune.GetUnicodeCategory(character)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format)
        {
            return current;
        }

        if (Fonts.Find(first, character.Value) is { } font)
            return font;
        Missing.Add(character.Value);
        return first;
    }

    private static void Shape(ReadOnlySpan<char> text, in Piece piece, Font font, byte level, List<Glyph> glyphs, ref int letters)
    {
        if (text.IsEmpty)
            return;
        Buffer.ClearContents();
        Buffer.AddUtf16(text);
        Buffer.GuessSegmentProperties();
        var isFromRight = level % 2 == 1;
        Buffer.Direction = isFromRight ? Direction.RightToLeft : Direction.LeftToRight;
        font.Shape(Buffer);
        // Lines are broken in the order of reading.
        if (isFromRight)
            Buffer.Reverse();

        var scale = piece.Size / font.UnitsPerEm;
        var infos = Buffer.GetGlyphInfoSpan();
        var positions = Buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var cluster = (int)infos[i].Cluster;
            var character = text[cluster];
            // What the font lacks is left out. Otherwise it would be an empty box.
            var isMissing = infos[i].Codepoint == 0;
            glyphs.Add(new Glyph
            {
                Font = isMissing ? Fonts.Default : font,
                Id = isMissing ? Fonts.Default.Blank : (ushort)infos[i].Codepoint,
                Size = piece.Size,
                Advance = isMissing || character == '\n' ? 0 : positions[i].XAdvance * scale,
                Offset = new Vector2(positions[i].XOffset, -positions[i].YOffset) * scale,
                Color = piece.Color,
                Letter = letters + CountLetters(text[..cluster]),
                Character = character,
                Level = level,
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
