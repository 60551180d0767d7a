/*
 * Prices and sells the energy entries of the shop design data, with one saved state for each
 * entry. The state counts free and paid purchases separately and holds the time of the last one.
 * The paid count is valid only until the next daily reset, which is found by comparing times
 * whenever a price is needed, so nothing has to run at the reset itself.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Sells energy for diamonds. Each purchase on the same day costs more than the last. The first ones are free until the shop is unlocked.
/// </summary>
public sealed class ZoneMergeTwoShopLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneMergeTwoShopState, EntityId> purchases)
    : ZoneLogic(locator), IZoneMergeTwoShopLogic
{
    /// <summary>
    /// Finds the latest reset and checks whether the last purchase was before it. With a reset at
    /// 06:00, a purchase from yesterday 07:00 still counts at 05:00 today, but no longer at 06:00.
    /// </summary>
    public bool ShouldResetDailyPurchases(DateTime executionTime, DateTime lastPurchaseTime)
    {
        var time = Design.MergeTwoShopConfig.DailyResetTime;
        var reset = executionTime.Date + new TimeSpan(time.Hour, time.Minute, 0);
        return lastPurchaseTime < (executionTime < reset ? reset.AddDays(-1) : reset);
    }

    public int GetPrice(EntityId entityId, DateTime executionTime) => PriceOf(GetEntry(entityId), StateOf(entityId), executionTime);

    public void PurchaseShopItem(EntityId entityId)
    {
        var entry = GetEntry(entityId);
        var state = StateOf(entityId);
        var price = PriceOf(entry, state, Now);
        // The entry, the price and the reward are checked before anything is deducted.
        Locator.ItemLogic.EnsureSellable([entry.Reward]);

        if (price >= 1)
            Locator.ItemLogic.Deduct(Key.HardCurrency, price, useHardCurrency: false);

        Locator.ItemLogic.Add(entry.Reward, EntityId.Invalid);
        Publish(new ZoneLootCollectedEvent(EntityId.Invalid, [entry.Reward], preferRewardScreen: false, Key.None));

        // Uses the same test as the price, so a purchase that cost nothing as a free one doesn't
        // raise the next price.
        if (HasFreePurchase(entry, state))
            state.FreePurchaseCount++;
        else
            state.PurchaseCount = CountToday(state, Now) + 1;

        purchases.AddOrSet(entityId, state with { LastPurchaseTime = Now });
    }

    private int PriceOf(ZoneMergeTwoEnergyShopItemConfig entry, ZoneMergeTwoShopState state, DateTime time)
    {
        if (HasFreePurchase(entry, state))
            return 0;

        // Comes after the test for free purchases, so an entry needs no price while it is free.
        if (entry.Cost is null or [])
            throw Refusal($"Shop entry {entry.EntityId} has no price");

        // With costs 10, 20 and 30, the first purchase of the day costs 10, and the third and all
        // later ones cost 30.
        return entry.Cost[Math.Min(CountToday(state, time), entry.Cost.Count - 1)];
    }

    /// <summary>
    /// An outdated count is ignored rather than cleared. The next paid purchase replaces it with 1.
    /// </summary>
    private int CountToday(ZoneMergeTwoShopState state, DateTime time) =>
        ShouldResetDailyPurchases(time, state.LastPurchaseTime) ? 0 : state.PurchaseCount;

    private bool HasFreePurchase(ZoneMergeTwoEnergyShopItemConfig entry, ZoneMergeTwoShopState state) =>
        !Locator.UnlockLogic.IsFeatureUnlocked(Key.MergeTwoShopFeature) && state.FreePurchaseCount < entry.FreePurchaseAmount;

    private ZoneMergeTwoShopState StateOf(EntityId entityId) => purchases.TryGet(entityId) ?? new() { EntityId = entityId };

    private ZoneMergeTwoEnergyShopItemConfig GetEntry(EntityId entityId)
    {
        // The entries are structs, so a failed search gives an empty entry rather than null. The
        // missing reward type reveals it.
        var entry = Design.MergeTwoShopConfig.EnergyShop.EnergyItems?.Find(item => item.EntityId == entityId) ?? default;
        return entry.Reward.ZoneType != Key.None ? entry : throw Refusal($"No shop config found for entity id: {entityId}");
    }
}
