/*
 * Holds a table that gives each known full-screen offer its pictures, layout and header. The table
 * is built once: Daily, Mixed and Buildings expand a first id into a run of ids and pass it
 * through Rows, which adds id and background to a shared look. GetOfferSettingById then searches
 * the table. The runs must not overlap, since the search returns the first match.
 */
using System.Globalization;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Shop;

/// <summary>
/// Standard applies where a row of the table names no layout.
/// </summary>
public enum FullScreenOfferLayout
{
    Standard = 0,
    Grid = 1,
    SingleItem = 2,
}

/// <summary>Defines the look of each full-screen offer.</summary>
public static class FullScreenOfferUtils
{
    private const string MissingProduction = "UserJourneyOffers.MissingResourceProduction";
    private const string MissingBuilding = "UserJourneyOffers.MissingResourceBuilding";

    /// <summary>
    /// Compared with the sale name exactly, including case.
    /// </summary>
    private static readonly string[] ConversionOfferSales = ["welcome_special", "welcome_special_low"];
    /// <summary>
    /// Must stay above OfferSettings, whose initializer reads it; static initializers run in the
    /// order they are written.
    /// </summary>
    private static readonly Key[] Tiers = [Offer_bg_tier1, Offer_bg_tier2, Offer_bg_tier3, Offer_bg_tier4];

    /// <summary>
    /// The position of an id in its list chooses the background: 189 gets tier 1, 106 tier 2, 107
    /// tier 3 and 108 tier 4. Reordering ids therefore changes their look.
    /// </summary>
    public static IReadOnlyList<FullScreenOfferSettings> OfferSettings { get; } =
    [
        .. Rows([189, 106, 107, 108], Tiers, new(Offer_fg_welcome, ICN_sale_welcome) { ShowPartyParticles = true }),
        .. Daily(114, Offer_daily_fg_diamonsds, Offer_HUDicon_Diamonds),
        .. Daily(117, Offer_daily_fg_energy, Offer_HUDicon_Energy),
        .. Daily(120, Offer_daily_fg_sweetshop_03, Offer_HUDicon_Sweetshop),
        .. Daily(123, Offer_daily_fg_tools, Offer_HUDicon_Tools),
        .. Daily(126, Offer_daily_fg_fire_iron, Offer_HUDicon_Fire_Iron),
        .. Daily(129, Offer_daily_fg_sugar_dairy, Offer_HUDicon_Milk_Cream_Sugar),
        .. Mixed(132, Offer_random_fg_diamond_energy, Offer_HUDicon_Diamond_Energy),
        .. Mixed(140, Offer_random_fg_diamond_energy_tools, Offer_HUDicon_Diamond_Energy_Tools),
        .. Mixed(148, Offer_random_fg_diamond_energy_dynamite, Offer_HUDicon_Diamond_Energy_Dynamite),
        .. Mixed(156, Offer_random_fg_diamond_energy_fertilizer, Offer_HUDicon_Diamond_Energy_Fertilizer),
        .. Mixed(164, Offer_random_fg_diaond_energy_coins, Offer_HUDicon_Diamond_Energy_Coins),
        .. Rows([209], [Offer_bg_mse], new(offer_fg_mse_fox, offer_HUDicon_mse_booster)),
        .. Rows(Enumerable.Range(210, 6), [Offer_bg_tier3], new(offer_fg_mse_dynamic, offer_HUDicon_mse_dynamic)),
        .. Rows([219], [Offer_bg_mse], new(offer_fg_mse_fox_key, offer_HUDicon_mse_key)),
        .. Rows([226], [Offer_bg_tier1], new(Offer_random_fg_diamond_energy_fertilizer, ICN_sale_farm_maze_key)),
        .. Buildings(227, Offer_bg_tier3, MissingProduction, Sawmill, Smithy, Quarry),
        .. Buildings(230, Offer_bg_tier3, MissingBuilding, SweetShop),
        .. Rows([236], [Offer_bg_tier1], new(Offer_daily_fg_fire_iron, ICN_sale_archaeology_2024, FullScreenOfferLayout.SingleItem)),
        .. Buildings(242, Offer_bg_tier3, "UserJourneyOffers.SweetshopOffer", SweetShop, SweetShop),
        .. Buildings(244, Offer_bg_tier1, MissingBuilding, Smithy, Mason, Dairy, Bakery),
        .. Rows([248, 249], [Offer_bg_tier3], new(Offer_random_fg_diamond_energy_fertilizer, Offer_HUDicon_Diamond_Fertilizer_FarmPlot)
        {
            HeaderTextLocaKey = "UserJourneyOffers.FarmingPowerUp",
        }),
        .. Rows([282, 283], [Offer_bg_tier4], new(Offer_daily_fg_diamonsds, Offer_HUDicon_Diamonds, FullScreenOfferLayout.SingleItem)),
    ];

    /// <summary>Returns the settings of an offer. An unknown id has no pictures.</summary>
    public static FullScreenOfferSettings GetOfferSettingById(string offerId) =>
        OfferSettings.FirstOrDefault(row => row.OfferId == offerId) ?? new(None, None);

    /// <summary>Returns whether the offer is intended as the player's first purchase.</summary>
    public static bool IsConversionOffer(ShopOffer offer) => ConversionOfferSales.Contains(offer.SaleName);

    /// <summary>
    /// Covers three ids and skips the first tier: 114, 115 and 116 get tiers 2, 3 and 4.
    /// </summary>
    private static IEnumerable<FullScreenOfferSettings> Daily(int first, Key picture, Key icon) =>
        Rows(Enumerable.Range(first, 3), Tiers[1..], new(picture, icon));

    /// <summary>
    /// Covers eight ids, so the four tiers repeat: from 132, both 132 and 136 get tier 1, and 139
    /// gets tier 4.
    /// </summary>
    private static IEnumerable<FullScreenOfferSettings> Mixed(int first, Key picture, Key icon) =>
        Rows(Enumerable.Range(first, 8), Tiers, new(picture, icon));

    /// <summary>
    /// Gives consecutive ids to the buildings in order, so 227 is Sawmill, 228 Smithy and 229
    /// Quarry. Inserting a building shifts the ids after it. The building's key serves as both
    /// foreground and HUD picture.
    /// </summary>
    private static IEnumerable<FullScreenOfferSettings> Buildings(int first, Key background, string header, params Key[] buildings) =>
        buildings.SelectMany((building, i) =>
            Rows([first + i], [background], new(building, building, FullScreenOfferLayout.Grid) { HeaderTextLocaKey = header }));

    /// <summary>
    /// Copies the look for each id, which keeps its header and particles. The modulo wraps around
    /// the backgrounds, so a single background serves a whole run; an empty array would cause a
    /// division by zero.
    /// </summary>
    private static IEnumerable<FullScreenOfferSettings> Rows(IEnumerable<int> ids, Key[] backgrounds, FullScreenOfferSettings look) =>
        ids.Select((id, i) =>
            look with { OfferId = id.ToString(CultureInfo.InvariantCulture), BackgroundImage = backgrounds[i % backgrounds.Length] });

    public sealed record FullScreenOfferSettings(
        Key ForegroundImage, Key HudImage, FullScreenOfferLayout Layout = FullScreenOfferLayout.Standard)
    {
        /// <summary>
        /// Filled in by Rows; the settings returned for an unknown id keep the default.
        /// </summary>
        public string OfferId { get; init; } = "";
        public Key BackgroundImage { get; init; }
        public bool ShowPartyParticles { get; init; }

        /// <summary>The key of the header, which only the grid shows.</summary>
        public string? HeaderTextLocaKey { get; init; }
    }
}
