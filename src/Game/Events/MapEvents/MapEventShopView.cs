/*
 * Runs an event's shop on the Source that the base class builds once from EventType, so EventType
 * must be set before Source is first read. Open subscribes to storage changes and to a tick per
 * second, then draws everything with Refresh. A tick redraws all offers when the cycle is over or
 * the event day has changed, and otherwise only renews the price for skipping. Purchases and skips
 * go through Source and call Refresh themselves, since a storage change only updates the currency.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Sells offers for the event's currency. Some of them change after each cycle, which diamonds can shorten, and one changes every day.
/// </summary>
public sealed class MapEventShopView : MapEventPart
{
    /// <summary>
    /// A click on the skip button is ignored with 3 seconds or less left, so no diamonds are spent
    /// on a cycle that is about to end anyway.
    /// </summary>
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

    /// <summary>
    /// The event day for which SpecialOffer was last drawn. UpdateTimer compares it with the
    /// current day to notice that the daily offer has changed.
    /// </summary>
    private int _specialOfferEventDay;
    /// <summary>
    /// Set by Open and cleared by OnDisabled, so that a view that is switched off without having
    /// been opened doesn't stop timers that it never started.
    /// </summary>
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
        // The remaining time is in whole seconds: at 1 the cycle still runs, at 0 it is due.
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
        // This subscription isn't held by MessageHub, so the base class doesn't end it. The method
        // and the trigger type have to match those in Open.
        TickProvider.Unsubscribe(UpdateTimer, TriggerType.OncePerSecondRealTime);
        Timer.StopTimerUpdate();
        DailyTimer.StopTimerUpdate();
        // The tooltip is only hidden through a hub that reports itself as active, because this can
        // also run when services are no longer active.
        if (MessageHub is IBaseService { IsActive: true })
            MessageHub.Publish(new HideTooltipAction());
    }

    private void Refresh()
    {
        var offers = Shop.GetActiveEventShopOffers();
        var purchased = Shop.GetActiveEventPurchasedShopOffers();
        // The position in the list is also the index under which an offer is bought, and purchased
        // contains the same indexes.
        OfferSlots.Show(Enumerable.Range(0, offers.Count),
            (MazeEventOfferSlotView slot, int index) => ShowOffer(slot, offers[index], purchased.Contains(index), index));
        // The daily offer takes the index after those of the cycle. With 6 offers at 0 to 5 it
        // gets 6, which is the order that Purchase expects.
        ShowOffer(SpecialOffer, Shop.GetActiveEventDailyShopOffer(Now), Shop.IsActiveEventDailyShopOfferPurchased(Now), offers.Count);
        _specialOfferEventDay = Player.Events.GetDayOfActiveEvent(EventType, Now);
        UpdateMainCurrency();
        UpdateEventShopGoalProgress();
        RefreshSkipButton();
    }

    private void ShowOffer(MazeEventOfferSlotView slot, ZoneMazeEventShopOfferConfig offer, bool isPurchased, int index)
    {
        slot.Refresh(new(offer, isPurchased, IsUseless(offer), Shop.GetActiveEventCurrency(), Shop.GetActiveEventShopGoal(), Buy));

        void Buy()
        {
            // The slot keeps this callback for as long as it is shown, so the event is checked
            // again at the moment of buying.
            if (!Player.Events.HasActiveEvent(EventType))
                return;
            Source.Purchase(index);
            Refresh();
        }
    }

    /// <summary>Whether the offer contains fragments of a building for which the player has enough already.</summary>
    private bool IsUseless(ZoneMazeEventShopOfferConfig offer) => offer.Offer?.Exists(item =>
        InfoService.GameDesign.Fragments.TryGet(item.ZoneType, out var fragment)
        && Player.FragmentInfo.GetAmount(item.ZoneType) >= Player.FragmentInfo.GetRequiredFragmentsForBuilding(fragment.Building).Value) == true;

    private void UpdateMainCurrency() =>
        MainCurrency.Set(new ZoneIntData(Shop.GetActiveEventCurrency(), Shop.GetActiveEventCurrencyAmount(Now)));

    /// <summary>
    /// A goal that is a fragment is shown as the building it belongs to, with a bar for the
    /// fragments. Any other goal is shown as itself, without a bar.
    /// </summary>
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
        // The amount is capped, so 12 fragments of 10 required are shown as 10 of 10.
        RewardCalloutProgressBar.Show(Math.Min(Player.FragmentInfo.GetAmount(goal), required), required);
    }

    private void RefreshSkipButton() => BuySkipButton.PremiumPrice = Shop.GetHardCurrencySkipPrice(Now).Value;

    private void UpdateTimer(float delta)
    {
        // EndCycleIfDue has to run on each tick, as it also requests the next offers, so it stands
        // first. If it returns true, the day isn't compared, but Refresh renews the stored day as
        // well.
        if (EndCycleIfDue() || _specialOfferEventDay != Player.Events.GetDayOfActiveEvent(EventType, Now))
            Refresh();
        else
            RefreshSkipButton();
    }

    private void OnSkipClicked()
    {
        if (SecondsLeft < LeastSecondsToSkip || BuySkipButton.PremiumPrice < 1)
            return;
        // The skip is requested in the callback and not after the call, so that it depends on the
        // payment.
        ItemDeductionService.PayDiamonds(BuySkipButton, () =>
        {
            Source.Ask(MapEventStep.SkipShopCycle);
            Refresh();
        });
    }
}
