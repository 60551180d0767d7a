/*
 * Keeps a position, made of a sale and an offer within it, and draws the card, tabs, arrows and
 * dots for it. Show sets the position but doesn't draw the offer, so UpdateView has to follow; the
 * tabs and arrows change the position and call UpdateView themselves. The sales are queried anew
 * each time instead of being stored, so UpdateView corrects the position against the current list
 * before using it.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows the limited offers, with a tab for each sale, beginning with the newest, and arrows to move within a sale.</summary>
public sealed class FullScreenOfferView : Component
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public SceneObject Content = null!;
    [UiRef] public CashShopFullScreenOfferCard FullScreenOfferCard = null!;

    /// <summary>The card of the previous offer while it moves away.</summary>
    [UiRef] public CashShopFullScreenOfferCard LeavingCard = null!;

    [UiRef] public CashShopFullScreenOfferToggleButton[] FullScreenOfferToggleButtons = [];
    [UiRef] public CarouselDotsView MultiOfferDots = null!;
    [UiRef] public Button FullscreenOfferLeftButton = null!;
    [UiRef] public Button FullscreenOfferRightButton = null!;
    [UiRef] public SceneObject[] PartyParticles = [];

    private int _sale;
    private int _offer;
    private bool _showsTabs;

    public void Show(ShopOffer? focus, bool showsTabs)
    {
        var sales = FindSales();
        _showsTabs = showsTabs;
        LeavingCard.SceneObject.ActiveSelf = false;
        // FindIndex returns -1 if the focus is null or isn't among the available offers, and Max
        // turns that into the first sale.
        _sale = Math.Max(0, sales.FindIndex(sale => sale.Exists(IsFocus)));
        _offer = sales.Count > 0 ? Math.Max(0, sales[_sale].FindIndex(IsFocus)) : 0;

        bool IsFocus(ShopOffer offer) => offer.ProductId == focus?.ProductId;
    }

    /// <returns>How many sales there are.</returns>
    public int UpdateView()
    {
        var sales = FindSales();
        if (sales.Count == 0)
            return 0;

        // Offers can disappear between two draws. If the sale index is too high, the first sale is
        // shown, while the offer index moves to the nearest valid one: index 2 in a sale that has
        // shrunk to two offers becomes 1.
        _sale = _sale < sales.Count ? _sale : 0;
        var offers = sales[_sale];
        _offer = Math.Clamp(_offer, 0, offers.Count - 1);
        Content.ActiveSelf = true;
        // The selected tab is found by comparing references, which works because the current sale
        // was taken from this same list.
        FullScreenOfferToggleButtons.ShowEach(_showsTabs ? sales : [], (tab, sale) => tab.UpdateButton(sale[0], sale == offers));
        FullScreenOfferCard.SetData(offers[_offer]);
        FullscreenOfferLeftButton.SceneObject.ActiveSelf = _offer > 0;
        FullscreenOfferRightButton.SceneObject.ActiveSelf = _offer < offers.Count - 1;
        MultiOfferDots.InitCarousel(offers.Count > 1 ? offers.Count : 0, _offer);
        foreach (var particles in PartyParticles)
            particles.ActiveSelf = FullScreenOfferUtils.GetOfferSettingById(offers[_offer].OfferId).ShowPartyParticles;
        return sales.Count;
    }

    protected override void OnCreated()
    {
        FullscreenOfferLeftButton.Clicked.Add(() => Swipe(-1));
        FullscreenOfferRightButton.Clicked.Add(() => Swipe(1));
        foreach (var (index, tab) in FullScreenOfferToggleButtons.Index())
            tab.Button.Clicked.Add(() => FullScreenOfferTogglePressed(index));
    }

    private List<List<ShopOffer>> FindSales() =>
    [
        .. ShopModel.GroupOffersBySale(ShopServiceWrapper.ShopModel.GetAvailableShopOffersByPage(OfferType.FullScreenOffers))
            .OrderByDescending(sale => sale[0].CreatedAt),
    ];

    private void FullScreenOfferTogglePressed(int index)
    {
        _sale = index;
        _offer = 0;
        UpdateView();
        FullScreenOfferCard.Moves.SetTrigger("Appear");
    }

    private void Swipe(int direction)
    {
        LeavingCard.SceneObject.ActiveSelf = true;
        LeavingCard.Moves.SetBool("IsLeaving", true);
        // The leaving card must take over the old offer before UpdateView puts the next one on the
        // main card. For direction 1 the old card then moves to the left while the new one comes
        // from the right.
        LeavingCard.SetData(FullScreenOfferCard.ShopOffer!);
        _offer += direction;
        UpdateView();
        LeavingCard.Moves.SetTrigger(direction > 0 ? "ToLeft" : "ToRight");
        FullScreenOfferCard.Moves.SetTrigger(direction > 0 ? "FromRight" : "FromLeft");
    }
}
