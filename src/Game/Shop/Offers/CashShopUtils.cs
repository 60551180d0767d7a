/*
 * Turns an offer's sale name, purchase group and product id into text keys and picture keys. The
 * lookups try the sale name before the purchase group, take the first candidate that exists and
 * otherwise use a fixed default. Bonus products are first mapped back to the product without the
 * bonus, so both share one name.
 */
namespace Pallmere.Game.Shop;

/// <summary>Finds the texts and pictures of offers by their names.</summary>
public static class CashShopUtils
{
    private const string PackSuffix = "_bundle.permanentpack_1";

    private static readonly int[] PackSizes = [150, 350, 750, 2000, 3500];
    private static readonly int[] BonusPercentages = [10, 20, 50, 100, 200];

    /// <summary>
    /// Static fields are set in the order they are written, so both arrays must stay above. Size
    /// 150 with bonus 10 maps plm_165 to plm_150, each with the suffix. Two pairs that gave the
    /// same product would make ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<string, string> SaleProductIdToOriginalProductIdMapping = (
        from size in PackSizes
        from bonus in BonusPercentages
        select ($"plm_{size * (100 + bonus) / 100}{PackSuffix}_bonus", $"plm_{size}{PackSuffix}")).ToDictionary();

    public static bool TryGetOriginalProductIdForSaleProductId(string saleProductId, out string originalProductId)
    {
        originalProductId = SaleProductIdToOriginalProductIdMapping.GetValueOrDefault(saleProductId, saleProductId);
        return originalProductId != saleProductId;
    }

    /// <summary>Returns the key of an offer's name. An offer that this version doesn't know is called a pack.</summary>
    public static string GetOfferLocalizationNameKey(ShopOffer offer)
    {
        // A bonus product takes the plain name even if it has a sale name.
        var isPlain = TryGetOriginalProductIdForSaleProductId(offer.GetProductIdentifier(), out var product)
            || string.IsNullOrEmpty(offer.SaleName) && string.IsNullOrEmpty(offer.PurchaseGroup);
        string[] keys = isPlain
            ? [$"CashShopItems.{product}.Name"]
            : [.. NamesOf(offer).Select(sale => $"CashShopItems.{product}.{sale}.Name")];
        return keys.FirstOrDefault(Loca.HasKey) ?? "HCShop.UnnamedPack";
    }

    public static string GetOfferBannerTextLocaKey(ShopOffer offer) =>
        NamesOf(offer).Select(sale => $"Sales.{sale}.Banner").FirstOrDefault(Loca.HasKey) ?? "HCShop.UnnamedSale";

    public static Key GetOfferBanner(ShopOffer offer) => PictureOf(offer, "Banner_") ?? Key.Banner_starter_pack_sale;

    public static Key GetOfferHudButtonImageType(ShopOffer offer) => offer.OfferType == OfferType.FullScreenOffers
        ? FullScreenOfferUtils.GetOfferSettingById(offer.OfferId).HudImage
        : PictureOf(offer, "Hud_") ?? Key.Hud_starter_pack_sale;

    /// <summary>Shows the remaining time, or hides the timer for an offer without an end.</summary>
    public static void CountDownTo(this CountdownView timer, DateTime? end, bool showAllDigits = false)
    {
        timer.SceneObject.ActiveSelf = end != null;
        // An earlier countdown has to stop even when no new one starts.
        timer.StopUpdate();
        if (end != null)
            timer.StartUpdate(end.Value, showAllDigits);
    }

    private static string?[] NamesOf(ShopOffer offer) => [offer.SaleName, offer.PurchaseGroup];

    /// <summary>
    /// The cast to a nullable key makes a failed lookup null instead of the enum's default value,
    /// so that the callers' own defaults apply. The prefix Banner_ and the sale starter_pack_sale
    /// give Banner_starter_pack_sale.
    /// </summary>
    private static Key? PictureOf(ShopOffer offer, string prefix) =>
        NamesOf(offer).Select(sale => Enum.TryParse<Key>(prefix + sale, out var key) ? key : (Key?)null).FirstOrDefault(key => key != null);
}
