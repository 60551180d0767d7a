using System.Text;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>The default font, and the fonts that supply characters which a text's own font lacks.</summary>
public static class Fonts
{
    private static Font? _default;

    /// <summary>The font of all texts whose style names none.</summary>
    public static Font Default
    {
        get => _default ?? throw new InvalidOperationException("No font has been loaded yet.");
        set => _default = value;
    }

    /// <summary>
    /// The fonts to search for missing characters, in this order. After a change, <see cref="Label.Rebuild"/> makes a text search again.
    /// </summary>
    public static List<Font> Fallbacks { get; } = [];

    /// <summary>Raised when a label shows a character that no font has.</summary>
    public static event Action<int, Label>? CharacterMissing;

    /// <summary>Whether the default font, a fallback or a font of the system can show the character.</summary>
    public static bool Has(Rune character) =>
        IsJoiner(character.Value) || Find(Default, character.Value) != null || SystemFonts.Find(character.Value) != null;

    /// <summary>
    /// Makes a font of the system a fallback if the others lack the character. Returns whether there is a font for the character now.
    /// </summary>
    public static bool TrySupply(int character)
    {
        if (Find(Default, character) != null)
            return true;
        if (SystemFonts.Find(character) is not { } font)
            return false;
        Fallbacks.Add(font);
        return true;
    }

    internal static Font? Find(Font first, int character)
    {
        if (first.Has(character))
            return first;
        if (Default.Has(character))
            return Default;
        foreach (var font in Fallbacks)
        {
            if (font.Has(character))
                return font;
        }

        return null;
    }

    /// <summary>Whether this is an invisible part of an emoji, which needs no glyph.</summary>
    private static bool IsJoiner(int character) => character is 0x200D or (>= 0xFE00 and <= 0xFE0F);

    internal static void ReportMissing(int character, Label label) => CharacterMissing?.Invoke(character, label);
}
