/*
 * Declares a list of keys as icons in a single call, without groups and without adding records to
 * them.
 */
namespace Pallmere.Design;

/// <summary>Declares the keys with which a server refers to the pictures of its offers.</summary>
internal sealed class OfferPicturesSheet : ISheet
{
    /// <summary>
    /// Declare runs once for each key, claims its name and creates an asset under it, so a key
    /// listed here, Smithy and Quarry included, must not be declared by another sheet. In the
    /// objects phase each asset is checked for missing components before placeholders are added. As
    /// no records are added here, a component that IconType came to require would raise a
    /// DesignException unless another sheet supplied it.
    /// </summary>
    public void Write() => Declare(
        [
            HCShop_pack_01, HCShop_pack_02, HCShop_pack_03, HCShop_pack_04, HCShop_pack_05, Banner_starter_pack_sale, Offer_fg_welcome,
            Hud_starter_pack_sale, ICN_sale_welcome, Offer_daily_fg_diamonsds, Offer_HUDicon_Diamonds, Offer_daily_fg_energy,
            Offer_HUDicon_Energy, Offer_daily_fg_sweetshop_03, Offer_HUDicon_Sweetshop, Offer_daily_fg_tools, Offer_HUDicon_Tools,
            Offer_daily_fg_fire_iron, Offer_HUDicon_Fire_Iron, Offer_daily_fg_sugar_dairy, Offer_HUDicon_Milk_Cream_Sugar,
            Offer_random_fg_diamond_energy, Offer_HUDicon_Diamond_Energy, Offer_random_fg_diamond_energy_tools,
            Offer_HUDicon_Diamond_Energy_Tools, Offer_random_fg_diamond_energy_dynamite, Offer_HUDicon_Diamond_Energy_Dynamite,
            Offer_random_fg_diamond_energy_fertilizer, Offer_HUDicon_Diamond_Energy_Fertilizer, Offer_random_fg_diaond_energy_coins,
            Offer_HUDicon_Diamond_Energy_Coins, Offer_HUDicon_Diamond_Fertilizer_FarmPlot, offer_fg_mse_fox, offer_HUDicon_mse_booster,
            offer_fg_mse_fox_key, offer_HUDicon_mse_key, offer_fg_mse_dynamic, offer_HUDicon_mse_dynamic, ICN_sale_farm_maze_key,
            ICN_sale_archaeology_2024, Smithy, Quarry, Offer_bg_tier1, Offer_bg_generic_green, Offer_bg_tier2, Offer_bg_generic_blue,
            Offer_bg_tier3, Offer_bg_generic_violet, Offer_bg_tier4, Offer_bg_mse,
        ],
        ZoneArchetype.IconType);
}
