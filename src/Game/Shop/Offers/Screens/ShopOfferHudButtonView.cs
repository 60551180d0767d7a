/*
 * Shows one offer out of a list, with its icon and countdown, and remembers its place between
 * updates. The owner passes the whole list each time and asks for a transition to move on by one;
 * CurrentShopOffer then tells it what a click refers to.
 */
namespace Pallmere.Game.Shop;

public sealed class ShopOfferHudButtonView : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef(Optional = true)] public ZoneTypeImage? OfferIcons;
    [UiRef] public CountdownView CountdownView = null!;
    [UiRef] public Animator Moves = null!;

    private int _currentSaleIndex;

    public ShopOffer? CurrentShopOffer { get; private set; }

    /// <summary>Shows the offers, or hides the button if there are none.</summary>
    public void UpdateView(List<ShopOffer> offers, bool transitionToNextOffer = false)
    {
        SceneObject.ActiveSelf = offers.Count > 0;
        if (offers.Count == 0)
            return;

        var index = _currentSaleIndex + (transitionToNextOffer ? 1 : 0);
        // An index past the end returns to 0. With three offers, a transition from 2 gives 3 and
        // so 0; a list that shrinks to two offers also sends index 2 back to 0.
        CurrentShopOffer = offers[_currentSaleIndex = index < offers.Count ? index : 0];
        OfferIcons?.ZoneType = CashShopUtils.GetOfferHudButtonImageType(CurrentShopOffer);
        CountdownView.CountDownTo(CurrentShopOffer.ExpireAt);
        // A single offer follows itself, so there is no change to animate.
        if (transitionToNextOffer && offers.Count > 1)
            Moves.SetTrigger("Change");
    }

    protected override void OnDisabled() => CountdownView.StopUpdate();
}
