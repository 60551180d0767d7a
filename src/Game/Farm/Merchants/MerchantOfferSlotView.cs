/*
 * Draws one slot of a merchant's shop and handles the clicks on it. Callers use Initialize for an
 * offer and InitializedLocked for a slot still to be bought. OnCreated adds the click handlers
 * once; they read _building and Offer when clicked, and so act on the latest values. A click
 * publishes a message and leaves the slot's own panels as they are until it is initialized again.
 */
namespace Pallmere.Game.Farm;

/// <summary>A place on the merchant's counter. It shows an offer, a sold offer, or a slot that can be bought.</summary>
public sealed class MerchantOfferSlotView : Component
{
    /// <summary>Lifts the bubble's button from the prices of the row above to their pictures, where more clicks buy nothing.</summary>
    private static readonly Vector2 BubbleOffset = new(0, 160);

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public SceneObject ActivePanel = null!;
    [UiRef] public Label ActiveName = null!;
    [UiRef] public ZoneTypeImage ActiveIcon = null!;
    [UiRef] public TooltipSource ActiveToolTip = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public LocalizedMeshText GiftForText = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public SceneObject FriendshipGiftBackground = null!;
    [UiRef] public SceneObject PurchasedPanel = null!;
    [UiRef] public Label PurchasedName = null!;
    [UiRef] public ZoneTypeImage PurchasedIcon = null!;
    [UiRef] public TooltipSource PurchasedToolTip = null!;
    [UiRef] public SceneObject InactivePanel = null!;
    [UiRef] public Button UnlockSlotButton = null!;

    public UiViewType FriendshipGiftToolTip = null!;
    public UiViewType RegularToolTip = null!;
    public UiViewType SlotUnlockTooltip = null!;

    private EntityId _building;

    public ZoneMerchantOfferState Offer { get; private set; }

    public void Initialize(EntityId building, ZoneMerchantOfferState offer)
    {
        _building = building;
        Offer = offer;
        ShowPanel(offer.Purchased ? PurchasedPanel : ActivePanel);
        var item = offer.Offer.ZoneType;
        // Name, icon and tooltip are set on both panels, although only one of them is visible.
        ActiveName.Text = PurchasedName.Text = UiLoca.NameOf(item);
        ActiveIcon.ZoneType = PurchasedIcon.ZoneType = ActiveToolTip.ZoneTypeSource = PurchasedToolTip.ZoneTypeSource = item;
        AmountText.Text = $"x{offer.Offer.Value}";
        CostIcon.ZoneType = offer.Cost.ZoneType;
        CostText.Text = $"{offer.Cost.Value}";

        var isGift = InfoService.GameDesign.GiftConfig.TryGet(item, out var gift);
        ActiveToolTip.TooltipView = isGift ? FriendshipGiftToolTip : RegularToolTip;
        FriendshipGiftBackground.ActiveSelf = GiftForText.SceneObject.ActiveSelf = isGift;
        // The gift holds a usable value only if TryGet succeeded; otherwise the label is hidden
        // and needs no text.
        if (isGift)
            GiftForText.SetParameters(GetReceiver(gift.NpcType));
    }

    public void InitializedLocked(EntityId building)
    {
        _building = building;
        // Offer keeps its earlier value here, so it must not be read as the content of a locked
        // slot.
        ShowPanel(InactivePanel);
    }

    protected override void OnCreated()
    {
        Button.Clicked.Add(OnPurchaseOfferClicked);
        UnlockSlotButton.Clicked.Add(() => MessageHub.Publish(new ShowTooltipAction(
            SlotUnlockTooltip, new TooltipData(_building, Key.None, (Rectangle)Transform, BubbleOffset, PointerId: 0, Persistent: true))));
    }

    private static string GetReceiver(Key npc)
    {
        if (npc == Key.None)
            return Loca.GetText("General.everyone");
        var name = UiLoca.NameOf(npc);
        // Keeps the part before the first space: in "Old Miller" the space is at 3, which gives
        // "Old". A name without a space gives -1 and stays whole.
        return name.IndexOf(' ') is var space and > 0 ? name[..space] : name;
    }

    private void ShowPanel(SceneObject panel)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[ActivePanel, PurchasedPanel, InactivePanel])
            other.ActiveSelf = other == panel;
    }

    private void OnPurchaseOfferClicked()
    {
        var cost = Offer.Cost;
        var now = TimeService.GetDateTimeNow();
        var merchants = InfoService.Stage.MerchantBuilding;
        // An amount equal to the cost is enough. The funds are checked before the merchant, so a
        // player who is short gets the notification even if the merchant has left. With enough
        // funds but no merchant, nothing is published.
        if (InfoService.Player.Items.GetAmount(cost.ZoneType, now) < cost.Value)
        {
            MessageHub.Publish(ShowNotificationTextEvent.NotEnough(cost));
        }
        else if (merchants.IsMerchantAvailable(_building, now))
        {
            // The index is looked up from the offer at the time of the click, not taken from the
            // slot's place in the view.
            MessageHub.Publish(
                new ZoneBuyMerchantBuildingOfferAction { Id = _building, OfferIndex = merchants.GetOfferPosition(_building, Offer) });
        }
    }
}
