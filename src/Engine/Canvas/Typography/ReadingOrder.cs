namespace Pallmere.Engine.Canvas.Typography;

/// <summary>
/// Finds out which parts of a text are read from right to left, by the main rules of Unicode's bidirectional algorithm. A part has an odd
/// level if it runs from right to left, and a higher level than the part that it is set into.
/// </summary>
internal static class ReadingOrder
{
    private enum Kind
    {
        Left,
        Right,
        Number,
        Neutral,
    }

    /// <summary>Returns a level for each character, or null if all of them run from left to right.</summary>
    public static byte[]? LevelsOf(string text)
    {
        if (!text.AsSpan().ContainsAnyInRange('\u0590', '\u08ff') && !text.AsSpan().ContainsAnyInRange('\ufb1d', '\ufefe'))
            return null;
        var levels = new byte[text.Length];
        var outer = Enumerable.Range(0, text.Length).Select(i => KindAt(text, i)).FirstOrDefault(static kind => kind <= Kind.Right);
        var letter = outer;
        var before = outer;
        var start = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            var kind = i < text.Length ? KindAt(text, i) : outer;
            if (kind == Kind.Neutral)
                continue;
            if (kind != Kind.Number)
                letter = kind;
            // Blanks and signs run like what is on both sides of them, or else like the whole text.
            levels.AsSpan(start, i - start).Fill(LevelOf(before == letter ? letter : outer, outer));
            if (i < text.Length)
                levels[i] = kind == Kind.Number && letter == Kind.Right ? (byte)2 : LevelOf(letter, outer);
            before = letter;
            start = i + 1;
        }

        return levels;
    }

    /// <summary>Puts the places of a line's glyphs into the order in which they are drawn, from left to right.</summary>
    public static void Arrange(ReadOnlySpan<Glyph> line, List<int> places)
    {
        places.Clear();
        var highest = 0;
        for (var i = 0; i < line.Length; i++)
        {
            places.Add(i);
            highest = Math.Max(highest, line[i].Level);
        }

        // Blanks at the end of a line stay there, outside the text's width.
        var last = line.Length;
        while (last > 0 && line[last - 1].IsBlank)
            last--;
        for (var level = highest; level > 0; level--)
        {
            for (int i = 0, end; i < last; i = end + 1)
            {
                for (end = i; end < last && line[places[end]].Level >= level;)
                    end++;
                places.Reverse(i, end - i);
            }
        }
    }

    private static byte LevelOf(Kind kind, Kind outer) => kind == Kind.Right ? (byte)1 : outer == Kind.Right ? (byte)2 : (byte)0;

    private static Kind KindAt(string text, int i)
    {
        var character = text[i];
        if (char.IsDigit(character))
            return Kind.Number;
        if (character is '.' or ',' or ':' or '/' && i > 0 && i + 1 < text.Length && char.IsDigit(text[i - 1]) && char.IsDigit(text[i + 1]))
            return Kind.Number;
        if (character is >= '\u0590' and <= '\u08ff' or >= '\ufb1d' and <= '\ufdff' or >= '\ufe70' and <= '\ufefe')
            return Kind.Right;
        return char.IsLetter(character) ? Kind.Left : Kind.Neutral;
    }
}
