/*
 * Holds the palette as static values and publishes it under string names. Code can read the fields
 * directly, as TextStyles does, or look a colour up by name in a table that AddTo has filled.
 * AddTo takes most of its values from the fields, some with a lower alpha, so changing a field
 * also changes the names that are built from it. The colours of lacking and gold exist only in
 * AddTo.
 */
namespace Pallmere.Content.Art;

/// <summary>The colours of all screens. Screens use no others.</summary>
internal static class UiColors
{
    public static readonly Color Text = Color.FromRgb(0x4A2F1B);
    public static readonly Color SoftText = Color.FromRgb(0x7A5A3C);
    public static readonly Color Card = Color.FromRgb(0xFFF6E3);
    public static readonly Color Slot = Color.FromRgb(0xF1DDB6);
    public static readonly Color Track = Color.FromRgb(0xE6CFA2);
    public static readonly Color Thumb = Color.FromRgb(0xCDA773);
    public static readonly Color Wood = Color.FromRgb(0xA9683A);
    public static readonly Color DarkWood = Color.FromRgb(0x7C4722);
    public static readonly Color Outline = Color.FromRgb(0x5B3516);
    public static readonly Color Shade = Color.FromRgb(0x2B1A0E);

    /// <summary>The colour that covers the world while a window is open. Brown would make its greens and blues look muddy.</summary>
    public static readonly Color Dusk = Color.FromRgb(0x241D45);

    public static readonly Color DisabledText = Color.FromRgb(0x6B5D4C);

    /// <summary>
    /// The order is top, bottom, lip. In AddTo the plain names green, honey and sky stand for the
    /// dark lip, and the names with .light for the top.
    /// </summary>
    public static readonly Tone Green = new(0x6FBF3E, 0x4C942A, 0x35701C);
    public static readonly Tone Honey = new(0xFFB938, 0xEC8E12, 0xA85D08);
    public static readonly Tone Sky = new(0x58B7E8, 0x2F8CC4, 0x1F6593);
    public static readonly Tone Berry = new(0xEE6A5B, 0xCF4436, 0x9A2C22);
    /// <summary>
    /// Top and bottom are equal, so its Face runs from a colour to itself and looks flat.
    /// </summary>
    public static readonly Tone Disabled = new(0xD9CDB8, 0xD9CDB8, 0xB5A78F);

    /// <summary>The colours of the rarities normal, rare, epic and legendary.</summary>
    public static readonly Color[] Rarities =
    [
        Color.FromRgb(0xB9A68C), Color.FromRgb(0x4FA3DA), Color.FromRgb(0xA266D3), Color.FromRgb(0xF2A623),
    ];

    /// <summary>Adds the colours by name for templates and components.</summary>
    public static void AddTo(Dictionary<string, Color> colors)
    {
        colors["text"] = Text;
        colors["soft"] = SoftText;
        colors["card"] = Card;
        colors["white"] = Color.White;
        colors["green"] = Green.Lip;
        colors["honey"] = Honey.Lip;
        colors["sky"] = Sky.Lip;
        // Takes the bottom, not the lip as the three above do.
        colors["berry"] = Berry.Bottom;
        colors["lacking"] = Color.FromRgb(0xFFC9BF);
        colors["gold"] = Color.FromRgb(0xFFE08A);
        colors["wood"] = Wood;
        colors["thumb"] = Thumb;
        colors["track"] = Track;
        // This name gives a half transparent Dusk, not the field Shade.
        colors["shade"] = Dusk.WithAlpha(0.5f);
        colors["green.light"] = Green.Top;
        colors["honey.light"] = Honey.Top;
        colors["sky.light"] = Sky.Top;
        // The colour of disabled text, not a part of the tone Disabled.
        colors["disabled"] = DisabledText;
        colors["selection"] = Sky.Top.WithAlpha(0.45f);
        colors["cell.light"] = Color.White.WithAlpha(0.2f);
        colors["cell.dark"] = Wood.WithAlpha(0.16f);
        colors["cell.wanted"] = Sky.Top.WithAlpha(0.4f);
        colors["cell.ready"] = Green.Top.WithAlpha(0.55f);
        // These indexes rely on the order of Rarities. Reordering that array would give the names
        // each other's colours.
        colors["normal"] = Rarities[0];
        colors["rare"] = Rarities[1];
        colors["epic"] = Rarities[2];
        colors["legendary"] = Rarities[3];
    }
}
