namespace Pallmere.Game.Shop;

public class MultipleShopOfferSlotView : Component
{
    /// <summary>The button, or null in a slot that sells nothing.</summary>
    [UiRef(Optional = true)] public BuyButtonView? BuyButtonView;

    public virtual void OnPurchaseComplete()
    {
    }
}
