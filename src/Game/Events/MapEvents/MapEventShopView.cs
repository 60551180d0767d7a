namespace Pallmere.Game.Events;

/// <summary>
/// Sells offers for the event's currency. Some of them change after each cycle, which diamonds can shorten, and one changes every day.
/// </summary>
public sealed class MapEventShopView : MapEventPart
{
    private const int LeastSecondsToSkip = 4;

    [Install] public ITickProvider TickProvider = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public ImageWithNumberAndTooltip MainCurrency = null!;
    [UiRef] public PremiumButtonView BuySkipButton = null!;
    [UiRef] public TimerWithColor Timer = null!;
    [UiRef] public TimerWithColor DailyTimer = null!;
    [UiRef] public UiPooledItemsHandler OfferSlots = null!;
    [UiRef] public MazeEventOfferSlotView SpecialOffer = null!;
    [UiRef] public RewardImageWithTooltip RewardCallout = null!;
    [UiRef] public BrellowResourceDropTarget CalloutDropTarget = null!;
    [UiRef] public Label RewardCalloutName = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardCalloutProgressBar = null!;

    private int _specialOfferEventDay;
    private bool _isOpen;

    private IZoneMapEventInfo Shop => Source.Info;
    private long SecondsLeft => Shop.GetSecondsUntilNextShopOffer(Now);

    /// <summary>Shows the offers and keeps them up to date until the view is switched off.</summary>
    public void Open()
    {
        _isOpen = true;
        On<ZoneStorageChangedEvent>(UpdateMainCurrency);
        TickProvider.Subscribe(UpdateTimer, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
        Timer.StartTimerUpdate(() => TimeSpan.FromSeconds(SecondsLeft));
        DailyTimer.StartTimerUpdate(() => TimeSpan.FromSeconds(Player.Events.GetSecondsUntilNextEventDay(EventType, Now)));
        Refresh();
    }

    /// <summary>Requests the next offers when the cycle is over, because the rules don't do this by themselves.</summary>
    public bool EndCycleIfDue()
    {
        var isDue = SecondsLeft < 1;
        if (isDue)
            Source.Ask(MapEventStep.EndShopCycle);
        return isDue;
    }

    protected override void OnCreated() => BuySkipButton.PremiumButton.Clicked.Add(OnSkipClicked);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!_isOpen)
            return;
        _isOpen = false;
        TickProvider.Unsubscribe(UpdateTimer, TriggerType.OncePerSecondRealTime);
        Timer.StopTimerUpdate();
        DailyTimer.StopTimerUpdate();
        if (MessageHub is IBaseService { IsActive: true })
            MessageHub.Publish(new HideTooltipAction());
    }

    private void Refresh()
    {
        var (offers, purchased) = (Shop.GetActiveEventShopOffers(), Shop.GetActiveEventPurchasedShopOffers());
        OfferSlots.Show(Enumerable.Range(0, offers.Count),
            (MazeEventOfferSlotView slot, int index) => ShowOffer(slot, offers[index], purchased.Contains(index) || IsUseless(offers[index]), index));
        var special = Shop.GetActiveEventDailyShopOffer(Now);
        ShowOffer(SpecialOffer, special, Shop.IsActiveEventDailyShopOfferPurchased(Now) || IsUseless(special), offers.Count);
        _specialOfferEventDay = Player.Events.GetDayOfActiveEvent(EventType, Now);
        UpdateMainCurrency();
        UpdateEventShopGoalProgress();
        RefreshSkipButton();
    }

    private void ShowOffer(MazeEventOfferSlotView slot, ZoneMazeEventShopOfferConfig offer, bool isPurchased, int index) =>
        slot.Refresh(new(offer, isPurchased, Shop.GetActiveEventCurrency(), Shop.GetActiveEventShopGoal(), BuyCallback: () =>
        {
            if (!Player.Events.HasActiveEvent(EventType))
                return;
            Source.Purchase(index);
            Refresh();
        }));

    /// <summary>Whether the offer contains fragments of a building for which the player has enough already.</summary>
    private bool IsUseless(ZoneMazeEventShopOfferConfig offer) => offer.Offer?.Exists(item =>
        InfoService.GameDesign.Fragments.TryGet(item.ZoneType, out var fragment)
        && Player.FragmentInfo.GetAmount(item.ZoneType) >= Player.FragmentInfo.GetRequiredFragmentsForBuilding(fragment.Building).Value) == true;

    private void UpdateMainCurrency() =>
        MainCurrency.Set(new ZoneIntData(Shop.GetActiveEventCurrency(), Shop.GetActiveEventCurrencyAmount(Now)));

    private void UpdateEventShopGoalProgress()
    {
        var goal = CalloutDropTarget.SubType = Shop.GetActiveEventShopGoal();
        var isFragment = InfoService.GameDesign.Fragments.TryGet(goal, out var fragment);
        RewardCallout.Set(new ZoneIntData(isFragment ? fragment.Building : goal, 1));
        RewardCallout.SetCustomText("");
        RewardCalloutName.Text = UiLoca.NameOf(isFragment ? fragment.Building : goal);
        RewardCalloutProgressBar.SceneObject.ActiveSelf = isFragment;
        if (!isFragment)
            return;
        var required = Player.FragmentInfo.GetRequiredFragmentsForBuilding(fragment.Building).Value;
        RewardCalloutProgressBar.Show(Math.Min(Player.FragmentInfo.GetAmount(goal), required), required);
    }

    private void RefreshSkipButton() => BuySkipButton.PremiumPrice = Shop.GetHardCurrencySkipPrice(Now).Value;

    private void UpdateTimer(float delta)
    {
        if (EndCycleIfDue() || _specialOfferEventDay != Player.Events.GetDayOfActiveEvent(EventType, Now))
            Refresh();
        else
            RefreshSkipButton();
    }

    private void OnSkipClicked()
    {
        if (SecondsLeft < LeastSecondsToSkip || BuySkipButton.PremiumPrice < 1)
            return;
        ItemDeductionService.PayDiamonds(BuySkipButton, () =>
        {
            Source.Ask(MapEventStep.SkipShopCycle);
            Refresh();
        });
    }
}

/// <summary>One offer. Clothes are shown on the player's figure.</summary>
public sealed class MazeEventOfferSlotView : Component
{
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
    [UiRef] public Label NameText = null!;

    /// <param name="HighlightedType">The item that the shop's goal is made of.</param>
    public readonly record struct SlotOfferInfo(
        ZoneMazeEventShopOfferConfig OfferConfig, bool IsPurchased, Key EventCurrency, Key HighlightedType, Action BuyCallback);

    public SlotOfferInfo Info { get; private set; }

    public void Refresh(SlotOfferInfo info)
    {
        Info = info;
        Sold.ActiveSelf = info.IsPurchased;
        BuyButton.SceneObject.ActiveSelf = !info.IsPurchased;
        CostIcon.ZoneType = info.EventCurrency;
        CostText.Text = $"{info.OfferConfig.EventCurrencyCosts}";
        var items = info.OfferConfig.Offer ?? [];
        var clothes = items.FindAll(static item => ZoneKeyLookUp.HasArchetypeType(item.ZoneType, ZoneArchetype.CharacterCustomization));
        CosmeticTooltip.SceneObject.ActiveSelf = clothes.Count > 0;
        Items.SceneObject.ActiveSelf = clothes.Count == 0;
        Items.Show(items.Take(MostItems), (MazeEventOfferSlotItemView view, ZoneIntData item) => view.Set(item, info.HighlightedType));
        NameText.Text = string.Join(", ", items.Take(MostItems).Select(static item => UiLoca.NameOf(item.ZoneType, item.Value)));
        if (clothes.Count == 0)
            return;
        var wardrobe = InfoService.Player.Customization;
        PlayerVisualization.OpenView(
            clothes.Aggregate(wardrobe.Customization, (look, item) => wardrobe.GetAlteredCustomization(look, item.ZoneType)));
        TooltipService.SetupTooltipSourceForReward(CosmeticTooltip.ZoneTypeSource = items[0].ZoneType, CosmeticTooltip);
    }

    protected override void OnCreated() => BuyButton.Clicked.Add(Buy);

    private void Buy()
    {
        var (offer, _, currency, _, buy) = Info;
        var price = new ZoneIntData(currency, offer.EventCurrencyCosts);
        if (InfoService.Player.Items.CanDeduct(price, useHardCurrency: false).HasEnough)
        {
            FlyingResourceUtilities.Spawn(offer.Offer, (Rectangle)Transform, MessageHub);
            buy();
            return;
        }

        MessageHub.Publish(ShowNotificationTextEvent.NotEnough(price));
    }
}

public sealed class MazeEventOfferSlotItemView : Component
{
    [UiRef] public RewardImageWithTooltip Offer = null!;
    [UiRef] public SceneObject Highlight = null!;

    public void Set(ZoneIntData item, Key specialType)
    {
        Offer.Set(item, "x");
        Highlight.ActiveSelf = item.ZoneType == specialType;
    }
}
