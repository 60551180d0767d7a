namespace Pallmere.Game.Shop;

/// <summary>Shows the pages of the shop side by side, with buttons that scroll to them.</summary>
public sealed class CashShopPages : Component
{
    private const int DiamondRows = 2;

    private static readonly OfferType[] GetOffersOrder =
        [OfferType.Main, OfferType.Premium, OfferType.Packs, OfferType.Offers, OfferType.Specials];

    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public ScrollView ScrollRect = null!;

    /// <summary>The contents of each page, in the order of the pages.</summary>
    [UiRef] public UiPooledItemsHandler[] Groups = [];

    /// <summary>The buttons of all pages except the first.</summary>
    [UiRef] public Button[] TabButtons = [];

    [UiRef] public CashShopSaleBanner PayBonusBanner = null!;
    [UiRef] public SceneObject[] PayBonusPins = [];
    public float ScrollDuration = 0.5f;

    private ShopModel Model => ShopServiceWrapper.ShopModel;

    /// <returns>How many offers there are.</returns>
    public int UpdateView()
    {
        // The object must be active, because otherwise the cards aren't found and their timers don't run.
        SceneObject.ActiveSelf = true;
        var total = 0;
        foreach (var (index, page) in GetOffersOrder.Index())
        {
            var offers = Model.GetAvailableShopOffersByPage(page, requiresPaymentData: true, excludePassOffers: true);
            if (page == OfferType.Main && Model.HasActivePayBonus())
                offers.Clear();
            Groups[index].SceneObject.ActiveSelf = offers.Count > 0;
            if (index > 0)
                TabButtons[index - 1].SceneObject.ActiveSelf = offers.Count > 0;
            ProcessOffers(page, Groups[index], offers);
            total += offers.Count;
        }

        foreach (var pin in PayBonusPins)
            pin.ActiveSelf = Model.HasActivePayBonus();
        return total;
    }

    /// <summary>
    /// Scrolls to the offer. Without one it scrolls to the given page, to the sales or to the diamonds: the first of them that isn't empty.
    /// </summary>
    public void ScrollToFirstSight(ShopOffer? offer, OfferType page)
    {
        LayoutQueue.RebuildNow((Rectangle)Transform);
        ScrollRect.Offset = default;
        if (offer != null && FindCards(SceneObject).Find(card => card.ShopOffer == offer) is { } focus)
        {
            ScrollRect.ScrollTo((Rectangle)focus.Transform, ScrollDuration);
            return;
        }

        OfferType[] candidates = offer == null ? [page, OfferType.Offers, OfferType.Specials] : [];
        ScrollToOfferType(candidates.Where(GetOffersOrder.Contains).FirstOrDefault(Model.HasShopOffersOnPage, OfferType.Premium));
    }

    protected override void OnCreated()
    {
        // The button for diamonds scrolls to the beginning, where the main offers are.
        TabButtons[0].Clicked.Add(() => ScrollToOfferType(OfferType.Main));
        foreach (var (button, page) in TabButtons.Zip(GetOffersOrder.Skip(1)).Skip(1))
            button.Clicked.Add(() => ScrollToOfferType(page));
    }

    private static List<CashShopCardBase> FindCards(SceneObject parent)
    {
        var cards = new List<CashShopCardBase>();
        parent.GetAllInChildren(cards);
        return cards;
    }

    private void ProcessOffers(OfferType page, UiPooledItemsHandler group, List<ShopOffer> offers)
    {
        if (page is OfferType.Offers or OfferType.Specials)
        {
            group.Show(ShopModel.GroupOffersBySale(offers), static (CashShopSaleView view, List<ShopOffer> sale) => view.SetData(sale));
            return;
        }

        group.Show(offers, static (CashShopCardBase card, ShopOffer offer) => card.SetData(offer));
        if (page != OfferType.Premium)
            return;
        group.Get<GridLayout>()!.Columns = Math.Max(1, (offers.Count + DiamondRows - 1) / DiamondRows);
        PayBonusBanner.SceneObject.ActiveSelf = offers.Count > 0 && Model.HasActivePayBonus();
        if (PayBonusBanner.SceneObject.ActiveSelf)
            PayBonusBanner.SetData(offers[0]);
    }

    /// <summary>
    /// Scrolls to a page. If the page is wider than the window, its first card is shown, and if it is empty, the next page is used.
    /// </summary>
    private void ScrollToOfferType(OfferType page)
    {
        if (Groups.Skip(Array.IndexOf(GetOffersOrder, page)).FirstOrDefault(group => group.SceneObject.ActiveSelf) is not { } shown)
            return;
        var whole = (Rectangle)shown.Transform;
        var fits = whole.Size.X <= ScrollRect.Window.Size.X;
        ScrollRect.ScrollTo(fits ? whole : (Rectangle)FindCards(shown.SceneObject)[0].Transform, ScrollDuration);
    }
}
