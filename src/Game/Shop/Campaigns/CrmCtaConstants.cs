/*
 * Maps the id of a campaign's call to action to a prefixed string and compares that with the
 * constants. The campaign screens use the result to decide whether they must wait for the shop,
 * and for which piggy bank.
 */
namespace Pallmere.Game.Shop;

/// <summary>The calls to action that the game supports.</summary>
public static class CrmCtaConstants
{
    public const string URI = "crm_cta.uri";
    public const string Inventory = "crm_cta.inventory";
    public const string CashShopPremium = "crm_cta.cashShopPremium";
    public const string CashShopPacks = "crm_cta.cashShopPacks";
    public const string CashShopOffers = "crm_cta.cashShopOffers";
    public const string CashShopSpecials = "crm_cta.cashShopSpecials";
    public const string EnergyPiggyBank = "crm_cta.piggyBank";
    public const string RiftEnergyPiggyBank = "crm_cta.riftenergypiggyBank";
    public const string DiamondPiggyBank = "crm_cta.diamondpiggyBank";
    public const string EndlessSale = "crm_cta.endlessSale";
    public const string FullScreenOffers = "crm_cta.fullScreenOffers";
    public const string LowEnergyOffer = "crm_cta.lowEnergyOffer";

    /// <summary>
    /// A call to action in this list makes the interstitial and hidden screens wait for the shop
    /// before they execute it.
    /// </summary>
    private static readonly string[] CashShopRelatedCtas =
    [
        CashShopOffers, CashShopPremium, CashShopPacks, CashShopSpecials, EnergyPiggyBank, RiftEnergyPiggyBank, DiamondPiggyBank,
        FullScreenOffers, LowEnergyOffer, EndlessSale,
    ];

    /// <summary>
    /// The id "inventory" gives "crm_cta.inventory", while a null call to action gives "crm_cta.",
    /// which equals none of the constants.
    /// </summary>
    public static string ConvertToDefinitionCta(CtaContentVO? cta) => $"crm_cta.{cta?.Id}";

    /// <summary>Returns whether the call to action needs the offers that the server creates for the campaign.</summary>
    public static bool IsCtaCashShopRelated(CtaContentVO? cta) => CashShopRelatedCtas.Contains(ConvertToDefinitionCta(cta));

    /// <summary>
    /// With null, the interstitial waits for the server's offers instead of a bank that is on sale.
    /// </summary>
    public static PiggyBank? PiggyBankOf(CtaContentVO? cta) => ConvertToDefinitionCta(cta) switch
    {
        EnergyPiggyBank => PiggyBank.Energy,
        RiftEnergyPiggyBank => PiggyBank.RiftEnergy,
        DiamondPiggyBank => PiggyBank.Diamond,
        _ => null,
    };
}
