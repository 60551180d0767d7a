/*
 * Splits a text with tags into pieces of one colour and size each, which the shaper turns into
 * glyphs in order. Read goes from one '<' to the next and keeps the open colours and sizes on two
 * stacks, whose tops give the look of the text that follows. Apply judges each tag and changes the
 * stacks; a tag that it refuses stays in the text. Escape puts a sign behind each '<', by which
 * Read knows it as text and which it drops again.
 */
using System.Globalization;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>
/// Reads texts with tags: <c>&lt;color=#rrggbb&gt;</c>, <c>&lt;size=60&gt;</c> or <c>&lt;size=80%&gt;</c> up to their closing tags,
/// and <c>&lt;icon=name&gt;</c>. What isn't a known tag is text.
/// </summary>
public static class Markup
{
    // This character doesn't occur in texts, and would be invisible if it did.
    private const char Escaped = '\u2060';

    /// <summary>Makes outside text safe to be part of a text with tags.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + Escaped, StringComparison.Ordinal);

    /// <summary>
    /// Appends to the list without clearing it, so the caller must do that. Empty stretches add no
    /// piece.
    /// </summary>
    internal static void Read(string text, float size, List<Piece> pieces)
    {
        var colors = new Stack<Color>();
        var sizes = new Stack<float>();
        var start = 0;
        for (var i = text.IndexOf('<'); i >= 0; i = i + 1 < text.Length ? text.IndexOf('<', i + 1) : -1)
        {
            if (i + 1 < text.Length && text[i + 1] == Escaped)
            {
                // Keeps the '<' but skips the sign behind it.
                Add(start, i + 1);
                start = i + 2;
                continue;
            }

            var end = text.IndexOf('>', i);
            if (end < 0)
                break;
            // The text before the tag still has the old look, so this is read before Apply changes
            // the stacks.
            var oldColor = InnerColor();
            var oldSize = InnerSize();
            var icon = "";
            if (!Apply(text.AsSpan(i + 1, end - i - 1), size, colors, sizes, ref icon))
                continue;
            if (i > start)
                pieces.Add(new Piece(text[start..i], oldColor, oldSize));
            // An icon without a name adds no piece, yet its tag vanishes from the text.
            if (icon.Length > 0)
                pieces.Add(new Piece("\uFFFC", InnerColor(), InnerSize(), icon));
            start = end + 1;
            i = end;
        }

        Add(start, text.Length);

        Color? InnerColor() => colors.TryPeek(out var color) ? color : null;
        float InnerSize() => sizes.TryPeek(out var inner) ? inner : size;
        void Add(int from, int to)
        {
            if (to > from)
                pieces.Add(new Piece(text[from..to], InnerColor(), InnerSize()));
        }
    }

    /// <summary>
    /// Returns false for a closing tag with nothing to close. As the stacks are separate, colour
    /// and size tags may overlap.
    /// </summary>
    private static bool Apply(ReadOnlySpan<char> tag, float size, Stack<Color> colors, Stack<float> sizes, ref string icon)
    {
        if (tag is "/color")
            return colors.TryPop(out _);
        if (tag is "/size")
            return sizes.TryPop(out _);
        if (tag.StartsWith("color=") && TryReadColor(tag[6..], out var color))
            colors.Push(color);
        else if (tag.StartsWith("size=") && TryReadSize(tag[5..], size, out var inner))
            sizes.Push(inner);
        else if (tag.StartsWith("icon="))
            icon = tag[5..].ToString();
        else
            return false;
        return true;
    }

    private static bool TryReadColor(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
        {
            return false;
        }

        // With nine characters the last two digits are the alpha: #ff000080 gives ff0000 with 128
        // / 255, about 0.5.
        color = text.Length == 7 ? Color.FromRgb(value) : Color.FromRgb(value >> 8).WithAlpha((value & 255) / 255f);
        return true;
    }

    private static bool TryReadSize(ReadOnlySpan<char> text, float size, out float inner)
    {
        var isShare = text.EndsWith("%");
        if (!float.TryParse(isShare ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out inner) || inner <= 0)
            return false;
        // A share counts from the style's size, not from the enclosing tag: at 40, 80% gives 32 at
        // any depth.
        inner = isShare ? size * inner / 100 : inner;
        return true;
    }
}

/// <summary>A part of a text that has one look.</summary>
internal readonly record struct Piece(string Text, Color? Color, float Size, string? Icon = null);
