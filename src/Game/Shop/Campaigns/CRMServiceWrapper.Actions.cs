using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Shop;

// This part carries out the calls to action of campaigns and fills in their placeholders.
public sealed partial class CRMServiceWrapper : IPlaceHolderReplaceService
{
    private const string PlaceholderPrefix = "crm_placeholder.";

    public required UiViewType CashShop { get; init; }

    public required UiViewType StorageView { get; init; }

    public required UiViewType EndlessSaleView { get; init; }

    public required UiViewType LowEnergyOfferPopupView { get; init; }

    public void ExecuteAction(string? targetId, CtaContentVO? valueObject)
    {
        switch (CrmCtaConstants.ConvertToDefinitionCta(valueObject))
        {
            case CrmCtaConstants.URI:
                Browser.Open(PlaceHolderFinder.ReplaceAllPlaceHoldersInText(
                    valueObject!.Value ?? "", name => Uri.EscapeDataString(ReplacePlaceHolder(name))));
                break;
            case CrmCtaConstants.FullScreenOffers:
                MessageHub.PublishDeferred(
                    new OpenUiCommand(CashShop, new CashShopData(OfferType.None, CashShopView.ShopViewMode.FullScreenOffer)));
                break;
            case CrmCtaConstants.LowEnergyOffer:
                MessageHub.PublishDeferred(new OpenUiCommand(LowEnergyOfferPopupView));
                break;
            case var _ when IsSaleMissing(valueObject):
                MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(BuyButtonView.NotAvailableKey), SpawnPositions.Center));
                break;
            default:
                if (ScreenOf(valueObject) is { } command)
                    MessageHub.Publish(command);
                break;
        }
    }

    /// <summary>Returns the text for a placeholder. An unknown placeholder remains as it is.</summary>
    public string ReplacePlaceHolder(string placeHolder) => placeHolder switch
    {
        "playerLevel" => $"{Player.LevelXp.Level}",
        "ingamePlayerId" => $"{NetworkService.SessionInfo?.AccountId}",
        "marketId" => $"{NetworkService.SessionInfo?.MarketId}",
        "localeId" => $"{Texts.CurrentLanguage}",
        _ => PriceOf(PlaceholderPrefix + placeHolder) ?? placeHolder,
    };

    /// <summary>
    /// Returns whether the advertised sale is missing. A campaign can advertise a piggy bank or an endless sale that hasn't started for
    /// this player or has ended.
    /// </summary>
    private bool IsSaleMissing(CtaContentVO? cta) => CrmCtaConstants.PiggyBankOf(cta) is { } bank
        ? !bank.InfoOf(Player).IsPiggyBankActive(TimeService.GetDateTimeNow())
        : CrmCtaConstants.ConvertToDefinitionCta(cta) == CrmCtaConstants.EndlessSale
            && !Player.EndlessSaleInfo.IsEndlessSaleActive(EntityIdConstants.EndlessSale, TimeService.GetDateTimeNow());

    private OpenUiCommand? ScreenOf(CtaContentVO? cta) => CrmCtaConstants.ConvertToDefinitionCta(cta) switch
    {
        CrmCtaConstants.Inventory => new(StorageView),
        CrmCtaConstants.CashShopPremium => new(CashShop, new CashShopData(OfferType.Premium)),
        CrmCtaConstants.CashShopPacks => new(CashShop, new CashShopData(OfferType.Packs)),
        CrmCtaConstants.CashShopOffers => new(CashShop, new CashShopData(OfferType.Offers)),
        CrmCtaConstants.CashShopSpecials => new(CashShop, new CashShopData(OfferType.Specials)),
        CrmCtaConstants.EndlessSale => new(EndlessSaleView, new EndlessSaleViewData(EntityIdConstants.EndlessSale)),
        _ when CrmCtaConstants.PiggyBankOf(cta) is { } bank =>
            new(UiViewTypes.Get(bank.ScreenName), new SingleShopOfferUiData(bank.InfoOf(Player).GetShopOfferId())),
        _ => null,
    };

    /// <summary>
    /// Returns the price in the store, dots while the store hasn't named it, or null if the placeholder stands for no price.
    /// </summary>
    private string? PriceOf(string id) =>
        ShopServiceWrapper.IsActive && State.Definitions?.FirstOrDefault(x => x?.Id == id) is { } definition
        ? ShopServiceWrapper.ShopModel.GetShopOfferByProductId(definition.ExternalProductId)?.PaymentProduct?.LocalizedPrice ?? "…"
        : null;
}
