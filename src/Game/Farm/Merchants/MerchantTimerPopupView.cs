namespace Pallmere.Game.Farm;

public sealed class MerchantTimerPopupView() : BaseMerchantScreen(isForPresence: false)
{
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public PremiumButtonView ArriveNowHardButton = null!;
    [UiRef] public NextOrderItemView[] NextOfferImages = [];

    public UiViewType ShopOpenScreen = null!;

    protected override UiViewType OtherScreen => ShopOpenScreen;

    protected override void OnLoaded() => ArriveNowHardButton.PremiumButton.Clicked.Add(OnArriveNowHardButtonClicked);

    protected override void UpdateOffers() =>
        NextOfferImages.ShowEach(Merchants.GetUnlockedSlotOffers(Building), static (image, offer) => image.Init(offer.Offer.ZoneType));

    protected override void UpdateTimer()
    {
        ShowTime(Merchants.GetSecondsUntilShopOpens(Building, Now));
        ArriveNowHardButton.PremiumPrice = Merchants.GetHardCurrencySkipPrice(Building, Now).Value;
    }

    private void OnArriveNowHardButtonClicked()
    {
        if (IsMerchantAvailable)
            return;
        ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
        {
            Costs = [Merchants.GetHardCurrencySkipPrice(Building, Now)],
            PremiumButton = ArriveNowHardButton,
            TimeOut = Merchants.GetShopOpenTime(Building),
            OnPlayerExecuteDeductionAction = _ => CallMerchant(),
        });
    }

    private void CallMerchant()
    {
        if (IsMerchantAvailable)
            return;
        MessageHub.Publish(new ZoneSkipMerchantTimerAction { Id = Building });
        OpenOtherScreen();
    }
}
