/*
 * Joins the shared bank window with the purchase flow of the base class. The base class runs the
 * buy button and asks here whether the offer is available and may be bought, while each investment
 * message refreshes both the button and the window.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows what a bank has saved, and sells it when there is enough in it.</summary>
public sealed class PiggyBankScreenView : BuySingleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public PiggyBankWindow Window = null!;
    public PiggyBank Bank;

    private IZonePiggyBankInfo Info => Bank.InfoOf(InfoService.Player);

    /// <summary>
    /// If the screen is opened without data, it sells the bank's own offer. Bank must be set by
    /// then, as Info depends on it.
    /// </summary>
    public override void SetInitialData(IUiData? data) => base.SetInitialData(data ?? new SingleShopOfferUiData(Info.GetShopOfferId()));

    protected override void OnOpeningView()
    {
        Window.Rewind();
        // The end time is read again on each call, so a change to the bank reaches the running
        // timer.
        Window.Timer.StartTimerUpdate(() => Info.GetPiggyBankEndTime() - TimeService.GetDateTimeNow());
        Window.UpdateView(Info);
        Bank.HearInvestments(MessageHub, this, () =>
        {
            TriggerOfferChanged();
            Window.UpdateView(Info);
        });
    }

    protected override void OnClosingView()
    {
        Window.Timer.StopTimerUpdate();
        base.OnClosingView();
    }

    protected override bool IsOfferAvailable() =>
        Bank.IsOnSale(InfoService.Player, ShopServiceWrapper.ShopModel, TimeService.GetDateTimeNow());

    /// <summary>
    /// A bank below its threshold is still available: its price is shown, but the button stays
    /// disabled.
    /// </summary>
    protected override bool IsBuyButtonInteractable() => IsOfferAvailable() && Info.IsPiggyBankPurchasePossible();
}
