namespace Pallmere.Play.Tests;

/// <summary>Steps in the shop, for plays with <see cref="PlaySetup.HasShop"/>.</summary>
public sealed partial class Player
{
    /// <summary>By the plus beside the diamonds, until the cards lie still.</summary>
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
        // The reward's card comes where the button was, and its tooltip would take the next Escape.
        Robot.Move(0, 0);
        yield return Wait(0.5f);
    }
}
