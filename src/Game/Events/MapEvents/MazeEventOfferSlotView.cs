/*
 * Draws one shop offer from the data given to Refresh, which also keeps it in Info for a later
 * click. An offer is shown either as sold or with a button to buy it, and its contents either as a
 * list of items or on the figure. Buy checks the currency itself, but leaves the purchase to the
 * callback, which also redraws the shop.
 */
namespace Pallmere.Game.Events;

/// <summary>One offer. Clothes are shown on the player's figure.</summary>
public sealed class MazeEventOfferSlotView : Component
{
    /// <summary>
    /// Limits the icons and the names alike: of 5 items, the first 3 are shown and named.
    /// </summary>
    private const int MostItems = 3;

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef] public UiPooledItemsHandler Items = null!;
    [UiRef] public PlayerVisualizationView PlayerVisualization = null!;
    [UiRef] public TooltipSource CosmeticTooltip = null!;
    [UiRef] public Button BuyButton = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public SceneObject Sold = null!;
    [UiRef] public LocalizedMeshText SoldText = null!;
    [UiRef] public Label NameText = null!;

    /// <param name="IsUseless">Whether the offer isn't sold because it completes something that the player has completed already.</param>
    /// <param name="HighlightedType">The item that the shop's goal is made of.</param>
    public readonly record struct SlotOfferInfo(
        ZoneMazeEventShopOfferConfig OfferConfig, bool IsPurchased, bool IsUseless, Key EventCurrency, Key HighlightedType,
        Action BuyCallback);

    public SlotOfferInfo Info { get; private set; }

    public void Refresh(SlotOfferInfo info)
    {
        Info = info;
        Sold.ActiveSelf = info.IsPurchased || info.IsUseless;
        // Being purchased takes precedence, so an offer that is both purchased and useless is
        // shown as sold.
        SoldText.Key = info.IsPurchased ? "MapEvent.Shop.sold" : "MapEvent.Shop.complete";
        BuyButton.SceneObject.ActiveSelf = !Sold.ActiveSelf;
        CostIcon.ZoneType = info.EventCurrency;
        CostText.Text = $"{info.OfferConfig.EventCurrencyCosts}";
        // An offer without a list counts as empty, which leaves the slot without items, names and
        // clothes.
        var items = info.OfferConfig.Offer ?? [];
        var clothes = items.FindAll(static item => ZoneKeyLookUp.HasArchetypeType(item.ZoneType, ZoneArchetype.CharacterCustomization));
        CosmeticTooltip.SceneObject.ActiveSelf = clothes.Count > 0;
        // One piece of clothing is enough to replace the whole list with the figure.
        Items.SceneObject.ActiveSelf = clothes.Count == 0;
        Items.Show(items.Take(MostItems), (MazeEventOfferSlotItemView view, ZoneIntData item) => view.Set(item, info.HighlightedType));
        NameText.Text = string.Join(", ", items.Take(MostItems).Select(static item => UiLoca.NameOf(item.ZoneType, item.Value)));
        if (clothes.Count == 0)
            return;
        var wardrobe = InfoService.Player.Customization;
        // Each piece is added to the look that the previous one produced, starting from the
        // player's customization, so that several pieces of an offer are seen together.
        PlayerVisualization.OpenView(
            clothes.Aggregate(wardrobe.Customization, (look, item) => wardrobe.GetAlteredCustomization(look, item.ZoneType)));
        TooltipService.SetupTooltipSourceForReward(CosmeticTooltip.ZoneTypeSource = items[0].ZoneType, CosmeticTooltip);
    }

    protected override void OnCreated() => BuyButton.Clicked.Add(Buy);

    private void Buy()
    {
        var (offer, _, _, currency, _, buy) = Info;
        var price = new ZoneIntData(currency, offer.EventCurrencyCosts);
        // Hard currency may not make up for what is missing, so the player needs the full price in
        // the event's currency.
        if (InfoService.Player.Items.CanDeduct(price, useHardCurrency: false).HasEnough)
        {
            // The items fly off before the purchase, while the slot still shows this offer,
            // because the callback redraws the shop.
            FlyingResourceUtilities.Spawn(offer.Offer, (Rectangle)Transform, MessageHub);
            buy();
            return;
        }

        MessageHub.Publish(ShowNotificationTextEvent.NotEnough(price));
    }
}
