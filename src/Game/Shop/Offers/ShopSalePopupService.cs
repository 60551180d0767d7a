/*
 * Decides when a sale popup may open, picks its offer and asks the UI to open the shop with it.
 * The ShouldShow methods answer whether it is time, and the ShowNext methods then choose and open
 * the offer. The questions after login and on the home stage use up their trigger, so asking has a
 * side effect. Cooldowns and the piggy bank news already seen are stored locally per account,
 * while the triggers and the position in the rotation live in the service's state.
 */
namespace Pallmere.Game.Shop;

public sealed class ShopSalePopupServiceState : IServiceData
{
    /// <summary>
    /// An index into the sorted offers. It grows with each offer marked as seen and returns to 0
    /// when it is past the end.
    /// </summary>
    public int NextFullscreenOfferSaleToShow;
    public bool HomeStageTriggerActivated;
    /// <summary>
    /// Starts as true, because no message sets it: the first question after login can succeed, and
    /// later ones can't.
    /// </summary>
    public bool LoginTriggerActivated = true;
    /// <summary>
    /// Set after login if there are offers. The next offer marked as seen then starts no cooldown,
    /// so a popup after a trigger may follow soon.
    /// </summary>
    public bool SkipNextOfferPopupCooldown;

    /// <summary>
    /// Whether the shop is about to open with an offer. It opens one tick after the request, and a second offer during that tick would
    /// replace the first.
    /// </summary>
    public bool IsOfferOnItsWay;
}

/// <inheritdoc cref="IShopSalePopupService"/>
public sealed class ShopSalePopupService : BaseService<ShopSalePopupServiceState>, IShopSalePopupService
{
    /// <summary>
    /// Both texts are only the beginning of the stored key, to which KeyOf adds the account id.
    /// Changing them makes running cooldowns disappear.
    /// </summary>
    private const string LastSeenLowEnergyOfferDateTimeKey = "LastSeenLowEnergyOfferDateTime";
    private const string LastSeenFullscreenOfferPopupDateTimeKey = "LastSeenFullscreenOfferPopupDateTime";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IRealTimeShopOfferService RealTimeShopOfferService = null!;

    public required UiViewType CashShopUIViewType { get; init; }

    public int LowEnergyOfferEnergyThreshold { get; init; } = 15;

    public int LowEnergyOfferPopupCooldownInMinutes { get; init; } = 60;

    /// <summary>The probability in percent. An offer is shown if a random number from 1 to 99 is below it.</summary>
    public int ChanceToShowFullscreenOffersAfterTriggerAction { get; set; } = 30;

    public int FullscreenOfferPopupCooldownInMinutes { get; init; } = 2;

    private Random Random => field ??= new Random((int)Time.UtcNow.Ticks);

    private bool HasFullscreenOffers => ShopServiceWrapper.ShopModel.HasShopOffersOnPage(OfferType.FullScreenOffers);

    /// <summary>
    /// Searches the inactive offers again on each read and gives the first that is due, or null.
    /// Read it once and keep the result if the same offer is needed for several steps.
    /// </summary>
    private ShopOffer? DueRealTimeOffer => ShopServiceWrapper.ShopModel.GetInactiveShopOffersByPage(OfferType.FullScreenOffers)
        .Find(offer => RealTimeShopOfferService.ShouldShowRealTimeFullscreenOffer(offer.OfferId));

    public bool WasSeen(PiggyBank bank, PiggyBankNews news) => LocalPersistenceService.GetBool(KeyOf(bank, news), false);

    public void MarkAsSeen(PiggyBank bank, PiggyBankNews news) => LocalPersistenceService.SetBool(KeyOf(bank, news), true);

    public int GetLowEnergyOfferEnergyThreshold() => LowEnergyOfferEnergyThreshold;

    public void StartLowEnergyOfferPopupCooldown() => StartCooldown(LastSeenLowEnergyOfferDateTimeKey);

    public bool IsLowEnergyOfferOnCooldown() => IsOnCooldown(LastSeenLowEnergyOfferDateTimeKey, LowEnergyOfferPopupCooldownInMinutes);

    public bool IsFullscreenOfferPopupOnCooldown() =>
        IsOnCooldown(LastSeenFullscreenOfferPopupDateTimeKey, FullscreenOfferPopupCooldownInMinutes);

    /// <summary>
    /// Random.Next excludes its upper bound. With a chance of 30, the rolls 1 to 29 pass and 30 to
    /// 99 fail; with 100 every roll passes, and with 1 none does.
    /// </summary>
    public bool ShouldShowFullscreenOffersAfterShopClosedAction() =>
        Random.Next(1, 100) < ChanceToShowFullscreenOffersAfterTriggerAction && !IsFullscreenOfferPopupOnCooldown() && HasFullscreenOffers;

    public bool ShouldShowFullscreenOffersAfterHomeStageEnterAction()
    {
        if (!IsActive || !State.HomeStageTriggerActivated || State.IsOfferOnItsWay)
            return false;
        // The trigger is used up before the roll. If the roll, the cooldown or a lack of offers
        // then says no, the player has to enter the home stage again for another chance.
        State.HomeStageTriggerActivated = false;
        return ShouldShowFullscreenOffersAfterShopClosedAction();
    }

    public bool ShouldShowFullscreenOffersAfterLoginAction()
    {
        if (!IsActive || !State.LoginTriggerActivated || State.IsOfferOnItsWay)
            return false;
        State.LoginTriggerActivated = false;
        // The assignment is also the result. Neither the roll nor the cooldown counts after login,
        // only whether there are offers.
        return State.SkipNextOfferPopupCooldown = HasFullscreenOffers;
    }

    public bool ShouldShowRealTimeFullscreenOffer() => IsActive && DueRealTimeOffer != null;

    public void ShowNextShopOffer()
    {
        // The skip flag is passed as an argument because the call clears it in the state when it
        // marks the offer as seen.
        if (GetNextFullscreenOfferToShowAfterTriggerAction(markOfferAsSeen: true, State.SkipNextOfferPopupCooldown) is { } offer)
            Show(offer, isAlone: false);
    }

    public void ShowNextRealTimeFullscreenShopOffer()
    {
        if (DueRealTimeOffer is not { } offer)
            return;
        RealTimeShopOfferService.TriggerRealTimeFullscreenOffer(offer.OfferId);
        Show(offer, isAlone: true);
    }

    public void HideRealTimeFullscreenShopOffer()
    {
        if (RealTimeShopOfferService.IsActive)
            RealTimeShopOfferService.DeactivateCurrentRealTimeFullscreenOffer();
    }

    public ShopOffer? GetNextFullscreenOfferToShowAfterTriggerAction(bool markOfferAsSeen, bool skipStartingOfferCooldown)
    {
        var offers = ShopServiceWrapper.ShopModel.GetAvailableShopOffersByPage(OfferType.FullScreenOffers);
        if (offers.Count == 0)
            return null;
        if (offers[0].PaymentProduct == null)
            return offers[Random.Next(offers.Count - 1)];

        // The list can be shorter than at the last call, and the index is one past the end after a
        // full round. With three offers the indexes run 0, 1, 2, and a stored 3 becomes 0 before
        // ElementAt could throw.
        if (State.NextFullscreenOfferSaleToShow >= offers.Count)
            State.NextFullscreenOfferSaleToShow = 0;
        var offer = SortOffersForRetriggerLogic(offers).ElementAt(State.NextFullscreenOfferSaleToShow);
        // A caller that only wants a look gets the offer here, without starting the cooldown or
        // moving on to the next one.
        if (!markOfferAsSeen)
            return offer;

        if (!skipStartingOfferCooldown)
            StartCooldown(LastSeenFullscreenOfferPopupDateTimeKey);
        State.NextFullscreenOfferSaleToShow++;
        // One shown offer settles both triggers, so that the home stage doesn't bring up another
        // right after the login popup.
        State.HomeStageTriggerActivated = State.LoginTriggerActivated = State.SkipNextOfferPopupCooldown = false;
        return offer;
    }

    protected override void StartService()
    {
        // A bank that is activated again has new news, so what was seen of the previous one is
        // forgotten.
        MessageHub.Subscribe<ZoneEnergyPiggyBankActivatedEvent>(_ => Forget(PiggyBank.Energy), this);
        MessageHub.Subscribe<ZoneRiftEnergyPiggyBankActivatedEvent>(_ => Forget(PiggyBank.RiftEnergy), this);
        MessageHub.Subscribe<ZoneDiamondPiggyBankActivatedEvent>(_ => Forget(PiggyBank.Diamond), this);
        // The |= keeps a trigger that is already set when the player moves on to another stage.
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(
            journey => State.HomeStageTriggerActivated |= journey.NewStage == EntityIdConstants.HomeStage, this);
        // The deferred command from Show arrives here too, which ends the wait that blocks the
        // questions after login and on the home stage.
        MessageHub.Subscribe<UiHudStateEvents.OpenUiCommand>(_ => State.IsOfferOnItsWay = false, this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    /// <summary>
    /// Sorts the offers: first the welcome offers, beginning with the cheapest, and then the others, beginning with the most expensive.
    /// </summary>
    private static IEnumerable<ShopOffer> SortOffersForRetriggerLogic(List<ShopOffer> offers) =>
        offers.Where(FullScreenOfferUtils.IsConversionOffer).OrderBy(offer => offer.GetPriceInCents())
            .Concat(offers.Where(offer => !FullScreenOfferUtils.IsConversionOffer(offer))
                .OrderByDescending(offer => offer.GetPriceInCents()));

    private string KeyOf(string baseKey) => $"{baseKey}{NetworkService.SessionInfo?.AccountId}";

    /// <summary>
    /// The switch binds more tightly than the plus, so the ending is chosen first and then
    /// appended. Diamond and Screen give "DiamondPiggyBankScreenWasShown", followed by the account
    /// id. The enum name is part of the stored key, so renaming a bank forgets what was seen.
    /// </summary>
    private string KeyOf(PiggyBank bank, PiggyBankNews news) => KeyOf($"{(bank == PiggyBank.Energy ? "" : bank)}PiggyBank" + news switch
    {
        PiggyBankNews.Screen => "ScreenWasShown",
        PiggyBankNews.UnlockedBanner => "UnlockedBannerWasSeen",
        _ => "FullBannerWasSeen",
    });

    private void Forget(PiggyBank bank)
    {
        foreach (var news in Enum.GetValues<PiggyBankNews>())
            LocalPersistenceService.SetBool(KeyOf(bank, news), false);
    }

    private void StartCooldown(string baseKey) => LocalPersistenceService.SetTime(KeyOf(baseKey), TimeService.GetDateTimeNow());

    /// <summary>
    /// Without a stored time the right side is null and the comparison false, so there is no
    /// cooldown. The end is included: a popup seen at 12:00:00 with 2 minutes blocks up to and
    /// including 12:02:00.
    /// </summary>
    private bool IsOnCooldown(string baseKey, int minutes) =>
        TimeService.GetDateTimeNow() <= LocalPersistenceService.GetTime(KeyOf(baseKey))?.AddMinutes(minutes);

    private void Show(ShopOffer offer, bool isAlone)
    {
        // Must be set before the command is published, since its delivery clears the flag.
        State.IsOfferOnItsWay = true;
        MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(
            CashShopUIViewType, new CashShopData(OfferType.None, CashShopView.ShopViewMode.FullScreenOffer, offer, isAlone)));
    }
}
