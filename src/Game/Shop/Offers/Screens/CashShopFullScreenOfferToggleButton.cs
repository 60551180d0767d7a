namespace Pallmere.Game.Shop;

public sealed class CashShopFullScreenOfferToggleButton : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public CountdownView OfferTimer = null!;
    [UiRef] public SceneObject SelectedMark = null!;

    public void UpdateButton(ShopOffer offer, bool isActiveTab)
    {
        Image.ZoneType = CashShopUtils.GetOfferHudButtonImageType(offer);
        SelectedMark.ActiveSelf = isActiveTab;
        OfferTimer.CountDownTo(offer.ExpireAt);
    }

    protected override void OnDisabled() => OfferTimer.StopUpdate();
}
