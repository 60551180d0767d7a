/*
 * Fills the category tabs, and the items of the selected category, from the config of the running
 * offer. Refresh rebuilds everything: it clears both pools, reads _offers again, hands each tab
 * OpenCategory as its callback and opens the selected tab. OpenCategory stores the choice in
 * _selectedCategory, so it survives a refresh until the event ends.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows a tab for each category of the trader's offers, in the order in which the design first names them.</summary>
public sealed class EventMerchantOfferCategoryView : EventMerchantPanel
{
    [UiRef] public LocalizedMeshText TimerDescriptionText = null!;
    [UiRef] public UiPooledItemsHandler OfferCategoryTabsPool = null!;
    [UiRef] public UiPooledItemsHandler OfferCategoryItemsPool = null!;
    [UiRef] public ScrollView OfferItemsScrollRect = null!;

    private List<ZoneEventMerchantOfferItemConfig> _offers = [];
    private Key _selectedCategory;

    /// <summary>Whether a tooltip is open. The click that closes it must not buy anything.</summary>
    public bool IsTooltipShown { get; private set; }

    private IZoneEventMerchantCategoryOfferInfo Offers => InfoService.Player.EventMerchantCategoryOffer;

    protected override void OnOpening()
    {
        Refresh();
        MessageHub.Subscribe<EventMerchantCategoryOfferService.EventEndedEvent>(_ => OnEventEnded(), this);
        MessageHub.Subscribe<EventMerchantCategoryOfferService.EventLoadedEvent>(_ => Refresh(), this);
        MessageHub.Subscribe<ShowTooltipEvent>(_ => IsTooltipShown = true, this);
        MessageHub.Subscribe<HideTooltipEvent>(_ => IsTooltipShown = false, this);
    }

    private void OnEventEnded()
    {
        // Without this, a following event that has the same category would open on it instead of
        // on its own first one.
        _selectedCategory = Key.None;
        Refresh();
    }

    private void Refresh()
    {
        MainHudService.CloseConfirmationPopUp();
        Timer.StopTimerUpdate();
        OfferCategoryTabsPool.DespawnAll();
        OfferCategoryItemsPool.DespawnAll();
        IsTooltipShown = false;
        // An empty list stands both for no running event and for a config without items, and both
        // lead to the placeholder.
        _offers = Offers.TryGetRunningCategoryOfferConfig(out var config) ? config.OfferItems : [];
        ShowContent(_offers.Count > 0);
        if (_offers.Count == 0)
            return;

        var categories = _offers.Select(static offer => offer.OfferCategory).Distinct().ToList();
        // A selection that the new config lacks falls back to the first category: with A and B on
        // offer, B stays selected, but C becomes A.
        var selected = categories.Contains(_selectedCategory) ? _selectedCategory : categories[0];
        foreach (var category in categories)
        {
            var tab = OfferCategoryTabsPool.Spawn<EventMerchantTabButtonComponent>();
            tab.Show(category, Offers.IsCategorySeen(category), OpenCategory);
            tab.Toggle.SetSilently(category == selected);
            if (category == selected)
                tab.Open();
        }

        StartTimer(Offers);
        var name = $"{Offers.GetActiveEventId()}.name";
        TimerDescriptionText.SetParameters(Loca.HasKey(name) ? Loca.GetText(name) : "");
    }

    private void OpenCategory(Key category)
    {
        // Read before the seen event is published below, because it also decides whether the items
        // are animated.
        var isNew = !Offers.IsCategorySeen(category);
        _selectedCategory = category;
        OfferCategoryItemsPool.Show(
            _offers.Where(offer => offer.OfferCategory == category).OrderBy(static offer => offer.OrderIndex),
            (EventMerchantCategoryOfferItemView item, ZoneEventMerchantOfferItemConfig offer) =>
                item.Initialize(this, Offers.GetActiveEventId(), offer, animate: isNew));
        // Puts the list back to its top, since the new category may have fewer items than the one
        // scrolled before.
        OfferItemsScrollRect.NormalizedPosition = Vector2.UnitY;
        if (isNew)
            MessageHub.Publish(new ZoneEventMerchantCategoryOfferSeenEvent { Category = category });
    }
}
