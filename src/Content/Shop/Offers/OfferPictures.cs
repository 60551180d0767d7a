/*
 * Draws the pictures of offers as SVG text, either a heap of icons or a coloured background, and
 * registers them under their asset keys. AddTo walks both tables and gives the asset list a
 * function per key, so nothing is drawn until that function is called. Heap takes the layout from
 * Places by the number of icons, and Svg wraps the shapes in a square of 100 that matches those
 * positions.
 */
using static System.FormattableString;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Content.Shop;

/// <summary>Creates the pictures of offers from heaps of the game's icons, in front of a background in several colours.</summary>
internal static class OfferPictures
{
    /// <summary>The positions of the icons in a heap, from the front to the back, in a square with a side of 100.</summary>
    private static readonly (int X, int Y, int Size, int Turn)[][] Places =
    [
        [(8, 8, 84, 0)],
        [(2, 30, 66, -6), (38, 6, 60, 10)],
        [(20, 36, 60, 0), (0, 10, 54, -14), (46, 8, 54, 14)],
        [(23, 44, 54, 0), (0, 28, 46, -14), (54, 28, 46, 14), (23, 0, 54, 0)],
        [(14, 58, 40, -6), (46, 58, 40, 6), (0, 38, 36, -18), (64, 38, 36, 18), (14, 0, 72, 0)],
    ];

    /// <summary>
    /// All keys of a row show the same heap. The icon names are separated by single spaces, the
    /// front one first, and there must be one to five of them, because Places has a layout for no
    /// other number.
    /// </summary>
    private static readonly (Key[] Keys, string Icons)[] Heaps =
    [
        ([HCShop_pack_01], "diamond diamond"),
        ([HCShop_pack_02], "diamond diamond diamond"),
        ([HCShop_pack_03], "diamond diamond energy basket"),
        ([HCShop_pack_04], "diamond diamond energy coin crate"),
        ([HCShop_pack_05], "diamond diamond energy crown chest"),
        ([Banner_starter_pack_sale, Offer_fg_welcome], "diamond energy coin heart gift"),
        ([Hud_starter_pack_sale], "shop diamond"),
        ([ICN_sale_welcome], "gift"),
        ([Offer_daily_fg_diamonsds, Offer_HUDicon_Diamonds], "diamond diamond diamond"),
        ([Offer_daily_fg_energy, Offer_HUDicon_Energy], "energy energy energy"),
        ([Offer_daily_fg_sweetshop_03, Offer_HUDicon_Sweetshop], "dry-ice jam honey"),
        ([Offer_daily_fg_tools, Offer_HUDicon_Tools], "hammer saw shovel"),
        ([Offer_daily_fg_fire_iron, Offer_HUDicon_Fire_Iron], "iron-bar fire"),
        ([Offer_daily_fg_sugar_dairy, Offer_HUDicon_Milk_Cream_Sugar], "sugar milk cream"),
        ([Offer_random_fg_diamond_energy, Offer_HUDicon_Diamond_Energy], "diamond energy"),
        ([Offer_random_fg_diamond_energy_tools, Offer_HUDicon_Diamond_Energy_Tools], "diamond energy hammer"),
        ([Offer_random_fg_diamond_energy_dynamite, Offer_HUDicon_Diamond_Energy_Dynamite], "diamond energy dynamite"),
        ([Offer_random_fg_diamond_energy_fertilizer, Offer_HUDicon_Diamond_Energy_Fertilizer], "diamond energy fertilizer"),
        ([Offer_random_fg_diaond_energy_coins, Offer_HUDicon_Diamond_Energy_Coins], "diamond energy coin"),
        ([Offer_HUDicon_Diamond_Fertilizer_FarmPlot], "fertilizer diamond wheat"),
        ([offer_fg_mse_fox, offer_HUDicon_mse_booster], "energy fox"),
        ([offer_fg_mse_fox_key, offer_HUDicon_mse_key], "key fox"),
        ([offer_fg_mse_dynamic, offer_HUDicon_mse_dynamic], "star energy diamond"),
        ([ICN_sale_farm_maze_key], "key fertilizer"),
        ([ICN_sale_archaeology_2024], "shovel fragment"),
        ([Smithy], "iron-bar hammer fire"),
        ([Quarry], "stone stone pickaxe"),
    ];

    /// <summary>
    /// Colours as 0xRRGGBB: the light one for the middle of the glow, the dark one for its edge and
    /// the hills.
    /// </summary>
    private static readonly (Key[] Keys, int Light, int Dark)[] Backdrops =
    [
        ([Offer_bg_tier1, Offer_bg_generic_green], 0xD5F0A0, 0x5FA838),
        ([Offer_bg_tier2, Offer_bg_generic_blue], 0xBFE9FF, 0x3A97CF),
        ([Offer_bg_tier3, Offer_bg_generic_violet], 0xE9CFFF, 0x9059C4),
        ([Offer_bg_tier4], 0xFFEFB0, 0xEC8E12),
        ([Offer_bg_mse], 0x9FB4F0, 0x33407F),
    ];

    public static void AddTo(AssetList assets)
    {
        // The loop variables are new in each round, so every stored function keeps its own icons.
        // As the text is split and drawn only later, a wrong icon name or count shows up when the
        // picture is made, not here.
        foreach (var (keys, icons) in Heaps)
            Add(keys, () => Heap(icons.Split(' ')));
        foreach (var (keys, light, dark) in Backdrops)
            Add(keys, () => Backdrop(light, dark));

        void Add(Key[] keys, Func<string> draw)
        {
            // Each key gets a sprite named after itself, and the drawing is repeated per key even
            // when keys share a row.
            foreach (var key in keys)
                assets.Add(AssetCategory.Icon, key, () => Sprite.FromSvg(key.ToString(), System.Text.Encoding.UTF8.GetBytes(Svg(draw()))));
        }
    }

    private static string Svg(string shapes) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">{shapes}</svg>""";

    /// <summary>
    /// SVG paints later shapes over earlier ones, so the list, which starts at the front, is
    /// reversed. Icons count as 96 wide: each is turned around its middle (48, 48), then scaled,
    /// then moved. With two icons the first has size 66, so scale 0.6875, and is painted last.
    /// Invariant keeps the decimal point in cultures that write a comma, which would break the
    /// transform.
    /// </summary>
    private static string Heap(string[] icons) => string.Concat(icons.Zip(Places[icons.Length - 1], (icon, place) => Invariant(
        $"""<g transform="translate({place.X} {place.Y}) scale({place.Size / 96f}) rotate({place.Turn} 48 48)">{ScreenContent.ReadIcon(icon)}</g>"""))
        .Reverse());

    /// <summary>
    /// X6 writes all six digits, including leading zeros, as a colour needs. The order matters: the
    /// glow fills the square, a half-transparent hill lies on it, and the solid hill covers the
    /// lower edge. The id "light" can repeat because each picture is a document of its own.
    /// </summary>
    private static string Backdrop(int light, int dark) => $"""
        <radialGradient id="light" cx="50" cy="42" r="75" gradientUnits="userSpaceOnUse">
          <stop offset="0" stop-color="#{light:X6}"/><stop offset="1" stop-color="#{dark:X6}"/>
        </radialGradient>
        <rect width="100" height="100" fill="url(#light)"/>
        <path d="M0 84Q22 72 48 84T100 78V100H0Z" fill="#{dark:X6}" opacity="0.55"/>
        <path d="M0 92Q36 82 62 92T100 90V100H0Z" fill="#{dark:X6}"/>
        """;
}
