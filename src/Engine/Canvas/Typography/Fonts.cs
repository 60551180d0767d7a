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

    /// <summary>Whether the default font or a fallback has the character.</summary>
    public static bool Has(int character) => Default.Has(character) || Fallbacks.Exists(font => font.Has(character));

    internal static Font? Find(Font first, int character)
    {
        if (first.Has(character))
            return first;
        foreach (var font in Fallbacks)
        {
            if (font.Has(character))
                return font;
        }

        return null;
    }

    internal static void ReportMissing(int character, Label label) => CharacterMissing?.Invoke(character, label);
}
