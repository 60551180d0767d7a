/*
 * Fills a table of named text styles from two bases, body in the bold font and title in the extra
 * bold one. AddTo derives the other entries from these with copies, so a change to a base reaches
 * each entry that doesn't override the value. Some entries copy one that is already in the table,
 * so the order of the lines matters. An entry that already has one of the names is overwritten.
 */
namespace Pallmere.Content.Art;

/// <summary>The styles of all texts. The smallest size is 36, except for captions that would otherwise fill their whole line.</summary>
internal static class TextStyles
{
    private const float Smallest = 36;

    public static void AddTo(Dictionary<string, TextStyle> texts, Font bold, Font extraBold)
    {
        var body = new TextStyle { Font = bold, Size = 44, SmallestSize = Smallest, Color = UiColors.Text };
        var title = new TextStyle { Font = extraBold, Size = 60, SmallestSize = 44, Color = UiColors.Text };

        texts["display"] = title with { Size = 88, SmallestSize = 56 };
        texts["title"] = title;
        texts["heading"] = title with { Size = 48, SmallestSize = 38 };
        // Reads heading back from the table, so heading must be set first. The same holds for hud
        // before hud.caption and logo, and for price before banner.
        texts["heading.soft"] = texts["heading"] with { Color = UiColors.SoftText };
        texts["body"] = body;
        texts["speech"] = body with { Size = 50 };
        texts["soft"] = body with { Color = UiColors.SoftText };
        texts["small"] = body with { Size = 38, Color = UiColors.SoftText };
        texts["number"] = title with { Size = 48, SmallestSize = Smallest };
        texts["input"] = body with { SmallestSize = 0 };
        texts["placeholder"] = body with { Color = UiColors.SoftText.WithAlpha(0.65f) };

        // The base of the white, outlined texts, not an entry itself. It sets no outline colour,
        // so each entry made from it picks its own. Button and ribbon keep its outline and drop of
        // 4.
        var onButton = title with { Size = 56, SmallestSize = Smallest, Color = Color.White, Outline = 4, OutlineDrop = 4 };
        texts["button"] = onButton with { OutlineColor = UiColors.Green.Lip };
        texts["hud"] = onButton with { Size = 48, Outline = 6, OutlineDrop = 2, OutlineColor = UiColors.Outline };
        texts["hud.caption"] = texts["hud"] with { Size = 42 };
        texts["caption"] = title with { Size = 40, SmallestSize = 33 };
        texts["logo"] = texts["hud"] with { Size = 210, SmallestSize = 0, Color = UiColors.Card, Outline = 14, OutlineDrop = 16 };
        texts["bar"] = onButton with { Size = 40, Outline = 5, OutlineDrop = 0, OutlineColor = UiColors.Outline };
        texts["ribbon"] = onButton with { Size = 72, OutlineColor = UiColors.Honey.Lip };
        texts["price"] = onButton with { Outline = 5, OutlineDrop = 3, OutlineColor = UiColors.Outline };
        texts["banner"] = texts["price"] with { Size = 96, SmallestSize = 56, Outline = 7, OutlineDrop = 7 };
        texts["light"] = body with { Color = UiColors.Card };
        texts["badge"] = title with { Size = 38, SmallestSize = 0, Color = Color.White };
        texts["disabled"] = title with { Size = 56, SmallestSize = Smallest, Color = UiColors.DisabledText };
    }
}
