/*
 * Keeps a HUD button in step with one piggy bank. UpdateView shows or hides it for an offer,
 * OnInvestmentChanged refreshes it and plays the collecting animation, and a click opens the
 * bank's screen. Which badge appears depends on the bank's state and on the news stored as seen,
 * which a click updates.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows how full a bank is, and a badge when something about it is new.</summary>
public sealed class PiggyBankShopOfferHudButtonView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;

    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public PiggyBankPicture Picture = null!;
    [UiRef] public CountdownView CountdownView = null!;
    [UiRef] public Animator Moves = null!;
    [UiRef] public SceneObject StatusBannerUnlockedIcon = null!;
    [UiRef] public SceneObject StatusBannerFullIcon = null!;
    public PiggyBank Bank;

    private IZonePiggyBankInfo Info => Bank.InfoOf(InfoService.Player);

    /// <summary>Shows the offer, or hides the button if there is none.</summary>
    public void UpdateView(ShopOffer? offer)
    {
        SceneObject.ActiveSelf = offer != null;
        if (offer == null)
            return;
        UpdatePiggyBankStatus();
        CountdownView.CountDownTo(offer.ExpireAt);
    }

    public void OnInvestmentChanged()
    {
        // The animation and the status only matter while the button runs; UpdateView refreshes the
        // status when the offer is shown again.
        if (!IsRunning)
            return;
        UpdatePiggyBankStatus();
        Moves.SetTrigger("Collect");
    }

    protected override void OnCreated() => Button.Clicked.Add(OpenPiggyBankScreen);

    protected override void OnDisabled() => CountdownView.StopUpdate();

    private void UpdatePiggyBankStatus()
    {
        Picture.Show(Info.GetPiggyBankFillPercentage());
        StatusBannerFullIcon.ActiveSelf = Info.IsPiggyBankFull() && !ShopSalePopupService.WasSeen(Bank, PiggyBankNews.FullBanner);
        // The badge for a full bank goes first, and this one shows only if that one is off. At
        // most one of them is visible.
        StatusBannerUnlockedIcon.ActiveSelf = !StatusBannerFullIcon.ActiveSelf && Info.IsPiggyBankPurchasePossible()
            && !ShopSalePopupService.WasSeen(Bank, PiggyBankNews.UnlockedBanner);
    }

    private void OpenPiggyBankScreen()
    {
        // The lower bound of 1 keeps an empty bank with a maximum of 0 from counting as full,
        // since 0 >= 0 would be true.
        if (Info.GetInvestedAmount() >= Math.Max(Info.GetMaximumInvestmentAmount(), 1))
            ShopSalePopupService.MarkAsSeen(Bank, PiggyBankNews.FullBanner);
        // A full bank that can be bought marks both news as seen. Otherwise the unlocked badge
        // would take the place of the full one after the click.
        if (Info.IsPiggyBankPurchasePossible())
            ShopSalePopupService.MarkAsSeen(Bank, PiggyBankNews.UnlockedBanner);
        MessageHub.Publish(
            new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(Bank.ScreenName), new SingleShopOfferUiData(Info.GetShopOfferId())));
    }
}
