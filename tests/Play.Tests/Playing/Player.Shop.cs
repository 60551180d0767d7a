namespace Pallmere.Play.Tests;

/// <summary>This part uses the shop, in tests with <see cref="PlaySetup.HasShop"/>.</summary>
public sealed partial class Player
{
    /// <summary>Opens the shop with the button beside the diamonds, and waits until its cards have stopped moving.</summary>
    public IEnumerator OpenShop()
    {
        yield return UntilMainHud();
        yield return Until(() => Services.ShopServiceWrapper.IsConnected);
        yield return Click<HudHardCurrencyView>(nameof(HudHardCurrencyView.CashShopButton));
        yield return UntilOpen<CashShopView>();
        yield return Until(() => !Screen<CashShopView>().LoadingSpinner.ActiveSelf);
        yield return Wait(0.8f);
    }

    public CashShopCardBase ShopCardOf(string offerId) =>
        Screen<CashShopView>().SceneObject.GetAllInChildren<CashShopCardBase>().Single(card => card.ShopOffer?.OfferId == offerId);

    /// <summary>Waits for the price, clicks it, and presses a button of the test store.</summary>
    public IEnumerator Buy(BuyButtonView price, string answer = nameof(TestStoreView.PayButton))
    {
        yield return Until(() => price.BuyButton.IsInteractable, what: "a price");
        yield return Click(price.BuyButton);
        yield return AnswerStore(answer);
    }

    public IEnumerator AnswerStore(string answer = nameof(TestStoreView.PayButton))
    {
        yield return Click<TestStoreView>(answer);
        yield return UntilClosed<TestStoreView>();
        // The card of the reward appears in the place of the button, and the next Escape would close its tooltip.
        Robot.Move(0, 0);
        yield return Wait(0.5f);
    }
}
