/*
 * Drives the panel for the selected piece, which is in one of three states: nothing selected, an
 * item in a bubble, or a plain item. SetSelectedItemView and ClearSelectedItemView switch between
 * them, and both set all three objects, so no two states show together. While the panel is
 * enabled, a tick each second rewrites the text. The paid buttons go through Pay, which publishes
 * the matching action after the deduction service calls back. SelectedItemView is the shared state
 * that the text, the buttons and the purchases read.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Describes the selected item and offers the actions for it.</summary>
public sealed class MergeTwoSelectionInfoView : MergeBoardPart
{
    private const float TallHeight = 760;

    private static readonly Dictionary<Key, string> RewardIcons = new()
    {
        [Key.SoftCurrency] = "coin", [Key.HardCurrency] = "diamond", [Key.MergeTwoEnergy] = "merge-energy", [Key.Energy] = "energy",
    };

    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public SceneObject NothingSelected = null!;
    [UiRef] public SceneObject HowToMerge = null!;
    [UiRef] public SceneObject ItemPanel = null!;
    [UiRef] public SceneObject Portrait = null!;
    [UiRef] public ZoneTypeImage ItemImage = null!;
    [UiRef] public Label ItemNameText = null!;
    [UiRef] public Label InfoText = null!;
    [UiRef] public Button InfoButton = null!;
    [UiRef] public SceneObject BubblePanel = null!;
    [UiRef] public PremiumButtonView BubbleButtonView = null!;
    [UiRef] public PremiumButtonView AutoProductionSkipButton = null!;
    [UiRef] public Button DestroyItemButton = null!;

    public MergeTwoBoardItemView? SelectedItemView { get; private set; }

    /// <summary>
    /// Gives an invalid id instead of null when nothing is selected, so callers can compare ids or
    /// test IsValid.
    /// </summary>
    private EntityId Selected => SelectedItemView?.Entity ?? EntityId.Invalid;

    private IZoneMergeTwoItemBubbleInfo Bubbles => InfoService.Player.MergeTwoItemBubbleInfo;

    public void SetSelectedItemView(MergeTwoBoardItemView itemView)
    {
        SelectedItemView = itemView;
        var isInBubble = Bubbles.IsInBubble(Selected);
        NothingSelected.ActiveSelf = false;
        BubblePanel.ActiveSelf = isInBubble;
        ItemPanel.ActiveSelf = !isInBubble;
        // Runs before the bubble branch returns, so the skip button never keeps the state of the
        // item selected before.
        UpdateAutoProducerSkipButton();
        if (isInBubble)
        {
            // The price is worked out for the present moment and set once per selection; the tick
            // does not change it.
            BubbleButtonView.PremiumPrice = Bubbles.GetBubblePopCost(Selected, BoardView.Now);
            return;
        }

        DestroyItemButton.SceneObject.ActiveSelf = BoardView.Board.CanBeDestroyedByUser(BoardZoneType, Selected);
        ItemImage.ZoneType = itemView.CurrentItem;
        ItemNameText.Text = UiLoca.NameOf(itemView.CurrentItem);
        // Fills in the text at once instead of leaving the old item's words until the next tick.
        // The argument is not used.
        ShowHint(0);
    }

    /// <summary>
    /// Fits the panel to the window. A tall window has no space for a large picture, nor for words that repeat what a small picture shows.
    /// </summary>
    public void UseRoom(bool isTall)
    {
        Portrait.ActiveSelf = HowToMerge.ActiveSelf = isTall;
        // Null removes the minimum, so the layout can shrink the panel in a window that is not
        // tall.
        Get<LayoutItem>()!.MinHeight = isTall ? TallHeight : null;
    }

    public void ClearSelectedItemView()
    {
        SelectedItemView = null;
        NothingSelected.ActiveSelf = true;
        BubblePanel.ActiveSelf = false;
        ItemPanel.ActiveSelf = false;
    }

    /// <summary>Updates the panel when a producer begins or stops resting.</summary>
    public void Refresh()
    {
        UpdateAutoProducerSkipButton();
        ShowHint(0);
    }

    private void UpdateAutoProducerSkipButton()
    {
        var cooldown = FindAutoProducerCooldown();
        AutoProductionSkipButton.SceneObject.ActiveSelf = cooldown != null;
        if (cooldown is { } process)
        {
            // The price comes from the running cooldown process and the current time, so it is
            // asked for again at each update of the button.
            AutoProductionSkipButton.PremiumPrice =
                InfoService.Player.HardCurrency.CanPayWithHardCurrency(Key.ProductionTime, process, BoardView.Now, false).NeededAmount;
        }
    }

    protected override void OnLoaded()
    {
        // The selection is read at the click, not when the handler is added. Without one, Key.None
        // is passed, for which the popup service opens nothing unless the design has an entry for
        // it.
        InfoButton.Clicked.Add(() => BoardView.MergeTwoPopupService.OpenMergeChainInfoPopup(SelectedItemView?.CurrentItem ?? Key.None));
        DestroyItemButton.Clicked.Add(OnDestroyItemButtonClick);
        BubbleButtonView.PremiumButton.Clicked.Add(() => Pay(BubbleButtonView, item =>
            MessageHub.Publish(new ZoneMergeTwoPurchaseItemBubbleAction { BoardZoneType = BoardZoneType, ItemId = item })));
        AutoProductionSkipButton.PremiumButton.Clicked.Add(() => Pay(AutoProductionSkipButton, item =>
            MessageHub.Publish(new ZoneMergeTwoSkipAutoProductionCooldownAction { BoardZoneType = BoardZoneType, ItemId = item })));
    }

    protected override void OnEnabled() => TickProvider.Subscribe(ShowHint, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);

    protected override void OnDisabled() => TickProvider.Unsubscribe(ShowHint, TriggerType.OncePerSecondRealTime);

    /// <summary>Updates the text every second, because it counts down a producer's rest.</summary>
    private void ShowHint(float delta)
    {
        // A rest text takes precedence. Only when DescribeRest returns null does the general hint
        // for the item type appear.
        if (SelectedItemView != null)
            InfoText.Text = BoardView.DescribeRest(Selected) ?? GetLocaStringForItemType(SelectedItemView.CurrentItem);
    }

    private ProcessId? FindAutoProducerCooldown()
    {
        var producers = InfoService.Player.MergeTwoProducerInfo;
        // The order matters: the id and its zone type are checked before the producer is looked
        // up, and config is read only after IsProducer has filled it. A producer that works by
        // hand gives null even while it rests, so it gets no skip button.
        return Selected.IsValid && InfoService.Stage.ZoneType.TryGet(Selected, out _) && producers.IsProducer(Selected, out var config)
            && config.AutoProduce && producers.IsOnCooldown(Selected, BoardView.Now, out _, out var process)
                ? process
                : null;
    }

    /// <summary>
    /// Buys the item for which the price was shown. The player may select another one before confirming, which must not be bought at this
    /// price.
    /// </summary>
    private void Pay(PremiumButtonView button, Action<EntityId> buy)
    {
        // Remembers the item at the click, because Selected follows the selection while the
        // payment is being confirmed.
        var item = Selected;
        ItemDeductionService.PayDiamonds(button, () =>
        {
            // The button may also have been hidden in the meantime, for example because the
            // cooldown ended; then nothing is bought.
            if (item == Selected && button.SceneObject.IsActive)
                buy(item);
            // Runs whether or not the purchase was made, so the button shows the current price or
            // disappears.
            UpdateAutoProducerSkipButton();
        });
    }

    private void OnDestroyItemButtonClick()
    {
        // Asks the board again at the click, since the button's visibility was decided when the
        // item was selected.
        if (Selected.IsValid && BoardView.Board.CanBeDestroyedByUser(BoardZoneType, Selected))
            MessageHub.Publish(new ZoneMergeTwoDeleteBoardItemAction { BoardItemEntityId = Selected, BoardZoneType = BoardZoneType });
    }

    /// <summary>
    /// Picks the first description that fits: producer, then collectable, then combination. An item
    /// that is both producer and collectable is therefore described as a producer.
    /// </summary>
    private string GetLocaStringForItemType(Key zoneType)
    {
        var design = InfoService.GameDesign;
        if (design.MergeTwoProducerConfigs.TryGet(zoneType) is { Production.Entries.Count: > 0 } producer)
            return Loca.GetText(producer.AutoProduce ? "ui.merge.hint.autoProducer" : "ui.merge.hint.producer");

        // Only the first reward is described. A collectable with an empty list falls through to
        // the combination hints.
        if (design.MergeTwoCollectableConfigs.TryGet(zoneType) is { CollectableEntries: [var reward, ..] })
        {
            // Two equal items that still combine mean that a higher level exists, which decides
            // between the normal and the maxed text.
            var mergesOn = BoardView.Board.TryGetCombinationConfig(zoneType, zoneType, out _);
            var what = RewardIcons.TryGetValue(reward.ZoneType, out var icon) ? $"<icon={icon}>" : UiLoca.NameOf(reward.ZoneType);
            return Loca.GetText(mergesOn ? "ui.merge.hint.collectable" : "ui.merge.hint.collectableMaxed", reward.Value, what);
        }

        // An item that combines with a different one names that partner; one that combines with
        // its own kind gets the general text. Without a combination the text is empty.
        return design.MergeTwoCombinationConfigs.TryGet(zoneType) switch
        {
            null => "",
            { CombineItem: var partner } when partner != zoneType => Loca.GetText("ui.merge.hint.pair", UiLoca.NameOf(partner)),
            _ => Loca.GetText("ui.merge.hint.item"),
        };
    }
}
