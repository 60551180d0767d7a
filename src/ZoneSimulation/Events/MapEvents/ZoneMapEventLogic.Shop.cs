/*
 * Runs the shop of a map event: it draws the offers of each cycle, sells them along with the daily
 * offer, and records what was bought. PurchaseShopOffer checks a purchase, lets Trade exchange
 * price and goods, and then stores it. ShopOfferEnded and SkipActiveEventShopOfferIndex both lead
 * to ExchangeActiveEventShopOffers, which takes new offers from DrawShopOffers and starts the next
 * cycle. All of them share the Shop value, which derived classes store and which is replaced as a
 * whole; the hooks let those classes add limits and react to changes.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The shop has a few offers for each cycle and one for the day. A purchase names the offer's position: first those of the cycle, then the
/// daily one.
/// </summary>
public abstract partial class ZoneMapEventLogic<TEventConfig>
{
    private protected abstract MapShopState Shop { get; set; }

    /// <summary>
    /// Reading the rules this way refuses when no event is joined, so methods that use it need no
    /// check of their own.
    /// </summary>
    private MapEventRules JoinedRules
    {
        get
        {
            EnsureJoined();
            return Rules;
        }
    }

    public Key GetActiveEventShopGoal() => Rules.ShopGoal;

    public IReadOnlyList<ZoneMazeEventShopOfferConfig> GetActiveEventShopOffers()
    {
        var pool = JoinedRules.ShopOffers;
        // Stored indexes that no longer fit the pool are left out: with 8 offers, an index of 9 is
        // dropped. Positions used for purchases count the offers that remain.
        return Shop.OfferIndexes.Where(index => index >= 0 && index < pool.Count).Select(index => pool[index]);
    }

    public IReadOnlyList<ZoneMazeEventShopOfferConfig> GetActiveEventSpecialShopOffers() => JoinedRules.DailyOffers;

    /// <summary>
    /// The daily offers take turns by day: with 3 of them, day 4 shows 4 % 3 = 1. A missing or
    /// empty pool is refused, and so is a negative remainder, which a day before the start would
    /// give.
    /// </summary>
    public ZoneMazeEventShopOfferConfig GetActiveEventDailyShopOffer(DateTime executionTime) =>
        JoinedRules.DailyOffers is { Count: > 0 } offers && GetDayOfActiveEvent(executionTime) % offers.Count is >= 0 and var index
            ? offers[index]
            : throw Refusal($"The shop of the {EventType} has no daily offer");

    /// <summary>
    /// Purchases are stored by day and not by offer, so an offer that comes round again on a later
    /// day can be bought again.
    /// </summary>
    public bool IsActiveEventDailyShopOfferPurchased(DateTime executionTime) =>
        GetActiveEventPurchasedSpecialShopOffers().Contains(GetDayOfActiveEvent(executionTime));

    public List<int> GetActiveEventPurchasedShopOffers()
    {
        EnsureJoined();
        return Shop.Purchased ?? [];
    }

    public List<int> GetActiveEventPurchasedSpecialShopOffers()
    {
        EnsureJoined();
        return Shop.PurchasedDays ?? [];
    }

    /// <summary>
    /// The time until the next cycle. It is 0 or less when the cycle has ended and the client hasn't asked for the next one yet.
    /// </summary>
    public long GetSecondsUntilNextShopOffer(DateTime executionTime) =>
        (long)Math.Ceiling((Shop.CycleStart.AddSeconds(JoinedRules.ShopCycleSeconds) - executionTime).TotalSeconds);

    public ZoneIntData GetHardCurrencySkipPrice(DateTime executionTime) =>
        GetPriceOfTime(Key.QuestTime, TimeSpan.FromSeconds(GetSecondsUntilNextShopOffer(executionTime)));

    /// <summary>
    /// True from the start of a cycle until SetShopNotificationSeen stores its number. A paid skip
    /// stores it at once.
    /// </summary>
    public bool HasNewShopOffers() => Shop.LastSeenCycle < Shop.Cycle;

    public void SetShopNotificationSeen() => Shop = Shop with { LastSeenCycle = Shop.Cycle };

    public void ShopOfferEnded() => ExchangeActiveEventShopOffers(isSkippedTimer: false, hasCost: false);

    public void SkipActiveEventShopOfferIndex() => ExchangeActiveEventShopOffers(isSkippedTimer: true, hasCost: true);

    public void PurchaseShopOffer(int offerIndex, DateTime executionTime)
    {
        List<ZoneMazeEventShopOfferConfig> offers = [.. GetActiveEventShopOffers(), GetActiveEventDailyShopOffer(executionTime)];
        var offer = OfferAt(offers, offerIndex);
        // The daily offer is appended last: with 3 offers in the cycle it has position 3.
        var isDaily = offerIndex == offers.Count - 1;
        var price = new ZoneIntData(Rules.Currency, offer.EventCurrencyCosts);
        if (!Locator.ItemLogic.CanDeduct(price, useHardCurrency: false).HasEnough)
            throw Refusal($"Not enough {NameOf(price.ZoneType)} to purchase {EventType} shop offer");
        if (isDaily && IsActiveEventDailyShopOfferPurchased(executionTime))
            throw Refusal("This daily offer was already purchased before!");
        if (!isDaily)
            EnsureRegularOfferAvailable(offerIndex);

        // All checks of this method come before the trade, and the purchase is stored after it, so
        // a refused trade leaves no record.
        Trade(price, useHardCurrency: false, offer.Offer, $"ShopOffer {offerIndex}: ");
        // New lists are built instead of adding to the stored ones, so a list that a getter has
        // already returned doesn't change.
        Shop = isDaily
            ? Shop with { PurchasedDays = [.. Shop.PurchasedDays ?? [], GetDayOfActiveEvent(executionTime)] }
            : Shop with { Purchased = [.. Shop.Purchased ?? [], offerIndex] };
        OnShopOfferPurchased(offerIndex);
    }

    /// <summary>
    /// A null list is refused like a bad index, because comparing with a null count yields false.
    /// </summary>
    protected static T OfferAt<T>(List<T>? offers, int index) =>
        index >= 0 && index < offers?.Count ? offers[index] : throw Refusal($"The shop has no offer {index}");

    /// <summary>
    /// As it stands, an offer can be bought repeatedly within a cycle; a derived class limits that
    /// by refusing here.
    /// </summary>
    protected virtual void EnsureRegularOfferAvailable(int offerIndex)
    {
    }

    protected virtual void OnShopOffersExchanged(int cycle)
    {
    }

    protected abstract void OnShopOfferPurchased(int offerIndex);

    protected void Trade(ZoneIntData price, bool useHardCurrency, List<ZoneIntData> goods, string usage)
    {
        // Checked before the price is taken, so the player doesn't pay for goods that can't be
        // sold.
        Locator.ItemLogic.EnsureSellable(goods);
        Locator.ItemLogic.Deduct(price, useHardCurrency);
        goods.ForEach(GrantItem);
        usage += string.Concat(goods.Select(item => $"{NameOf(item.ZoneType)}: {item.Value};"));
        Publish(new ZoneEventCurrencySpendEvent(NameOf(GetActiveEventId()), price, usage));
    }

    private void ExchangeActiveEventShopOffers(bool isSkippedTimer, bool hasCost)
    {
        var rules = JoinedRules;
        var shop = Shop;
        // Drawn before the timer check and the payment, so a pool with too few offers refuses
        // without costing anything.
        var offers = DrawShopOffers(rules, shop.OfferIndexes ?? [], shop.Cycle);
        var start = Now;
        if (!isSkippedTimer)
        {
            // Cycles begin at fixed intervals, no matter how many the player has missed.
            var passed = (int)Math.Floor((Now - shop.CycleStart).TotalSeconds / rules.ShopCycleSeconds);
            if (passed < 1)
                throw Refusal("Not enough time has passed to start new shop cycle");
            // With cycles of 3600 seconds and 9000 passed, 2 full cycles are over, so the new one
            // starts 7200 seconds after the old start and has 1800 left. A skip starts it now
            // instead, which moves the later intervals too.
            start = shop.CycleStart.AddSeconds(passed * rules.ShopCycleSeconds);
        }

        // The price depends on the time left in the old cycle, so it has to be taken before Shop
        // is replaced.
        if (hasCost)
            Locator.ItemLogic.Deduct(GetHardCurrencySkipPrice(Now), useHardCurrency: true);

        var cycle = shop.Cycle + 1;
        // Purchases of the cycle are cleared, while those of the daily offers remain. The number
        // rises by one even if several cycles were missed.
        Shop = new(offers, Purchased: [], start, cycle, shop.PurchasedDays, hasCost ? cycle : shop.LastSeenCycle);
        OnShopOffersExchanged(cycle);
    }

    /// <summary>Chooses offers that depend on the player and the number of the cycle, and that are none of the current ones.</summary>
    private List<int> DrawShopOffers(MapEventRules rules, List<int> current, int cycle)
    {
        var random = new ZoneRandomNumberGenerator();
        // The seed is fixed by character and cycle, so the same pool and current offers give the
        // same draw again. Changing the order of the steps below would change the result.
        random.Seed(ZoneSimulationUtils.CreateMD5HashUlong(Locator.CharacterState.CharacterId) + (ulong)cycle);
        var candidates = Enumerable.Range(0, rules.ShopOffers?.Count ?? 0).Except(current).ToList();
        // Leaving out the current offers calls for a larger pool: with 3 current and 3 to draw, 5
        // offers leave only 2 candidates and are refused, while 6 are enough.
        if (candidates.Count < rules.ShopOffersAmount)
            throw Refusal($"The shop of the {EventType} has too few offers for a new cycle");

        var drawn = new List<int>();
        while (drawn.Count < rules.ShopOffersAmount)
        {
            drawn.Add(candidates[(int)(random.Next() % (ulong)candidates.Count)]);
            // Taking the drawn index out prevents duplicates and lets the next remainder use the
            // smaller count.
            candidates.Remove(drawn[^1]);
        }

        return drawn;
    }
}

/// <param name="Purchased">The offers of this cycle that the player has bought, by their positions.</param>
/// <param name="PurchasedDays">The days of the event on which the player has bought the daily offer.</param>
internal readonly record struct MapShopState(
    List<int> OfferIndexes, List<int> Purchased, DateTime CycleStart, int Cycle, List<int> PurchasedDays, int LastSeenCycle);
