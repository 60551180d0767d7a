/*
 * Takes items away from the player, whichever feature keeps them. CreatePurses lists those
 * features and FindPurse picks the entry for a type, so the order of that list matters. Deducting
 * a list runs EnsurePayable over the whole price and then pays item by item, so that a shortage
 * throws before anything is taken. Deducting one item skips that step and leaves the refusal to
 * the purse's Pay. Both paths go through Check, which compares a given stock with an amount and
 * settles whether hard currency may cover the rest.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneItemLogic
{
    /// <summary>The features from which items are taken. The first one that accepts a type pays.</summary>
    private readonly Purse[] _purses;

    /// <summary>
    /// Takes over the requested amounts of an earlier check and drops its other results, because
    /// the list overload checks again against the present stock.
    /// </summary>
    public void Deduct(ItemListDeductionInfo itemListDeductionInfo, bool useHardCurrency) =>
        Deduct(itemListDeductionInfo.Infos.Select(info => new ZoneIntData(info.ZoneType, info.RequestedAmount)), useHardCurrency);

    /// <summary>
    /// RequestedAmount is the whole price, not the missing part. How much of it comes from hard
    /// currency is settled during payment.
    /// </summary>
    public void Deduct(ItemDeductionInfo itemDeductionInfo, bool useHardCurrency) =>
        Deduct(itemDeductionInfo.ZoneType, itemDeductionInfo.RequestedAmount, useHardCurrency);

    public void Deduct(Key zoneType, int amount, bool useHardCurrency) => Deduct(new ZoneIntData(zoneType, amount), useHardCurrency);

    public void Deduct(IEnumerable<ZoneIntData> amounts, bool useHardCurrency)
    {
        // The amounts are read twice, to check and to pay. Without the copy, a lazy query would
        // run again while the stock is already changing.
        ZoneIntData[] items = [.. amounts];
        EnsurePayable(items, useHardCurrency);
        foreach (var item in items)
            Deduct(item, useHardCurrency);
    }

    /// <summary>
    /// Converts batches just for the check. Pay, the daily challenge and the event get the type and
    /// amount that the caller named.
    /// </summary>
    public void Deduct(ZoneIntData amount, bool useHardCurrency)
    {
        var type = amount.ZoneType;
        var purse = FindPurse(amount);

        // An item that the feature will refuse must not count as spent.
        var item = WithoutBatches(amount);
        // A shortage doesn't throw here, because the result merely decides about the challenge
        // progress. The stock has to be counted before Pay changes it.
        var info = Check(purse, item, purse.Count(item.ZoneType), useHardCurrency, throwException: false);
        if (info.HasEnough || info.HardCurrencyInfo.HasEnough)
            Locator.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.SpendResource, amount.Value, type);

        // Payment comes before the event, since GetAmount must report what is left afterwards.
        purse.Pay(amount, useHardCurrency);
        if (!purse.TellsItself)
            Publish(new ZoneItemAddedOrRemovedEvent(type, -amount.Value, GetAmount(type, Now), ItemCollectContext.Undefined));
    }

    /// <summary>
    /// Throws unless all amounts can be paid together, and takes nothing. An empty list passes.
    /// </summary>
    public void EnsurePayable(IEnumerable<ZoneIntData> amounts, bool useHardCurrency)
    {
        // Sums what earlier entries use up, by converted type, so that a batch and the single
        // goods inside it draw on the same stock.
        var taken = new Dictionary<Key, int>();
        var price = 0;
        foreach (var amount in amounts)
        {
            var purse = FindPurse(amount);
            var item = WithoutBatches(amount);
            // With 50 in stock and two entries of 30, the first sees 50 and the second 20, so 10
            // are missing. The floor of 0 matters for a third entry, which would otherwise see
            // -10.
            var left = Math.Max(purse.Count(item.ZoneType) - taken.GetValueOrDefault(item.ZoneType), 0);

            price += Check(purse, item, left, useHardCurrency, throwException: true).HardCurrencyInfo.NeededAmount;
            taken.AddResource(item);
        }

        // The loop checks entries one at a time. Two that need 40 hard currency each would both
        // pass with a balance of 60, so the sum of 80 is checked here.
        if (price > 0)
            Locator.HardCurrencyLogic.CanPayWithHardCurrency(Key.HardCurrency, price, throwException: true);
    }

    private ItemDeductionInfo Check(Purse purse, ZoneIntData item, int current, bool useHardCurrency, bool throwException)
    {
        // Soft currency follows the caller's flag, energy ignores it, and a price in hard currency
        // is accepted even when the flag is false.
        var paysRest = purse.AlwaysPaysInHardCurrency || (useHardCurrency && purse.PaysRestInHardCurrency);
        return Locator.IntDataLogic.CanDeduct(new ZoneIntData(item.ZoneType, current), item.Value, paysRest, throwException);
    }

    /// <summary>Converts batches to single goods, except in inventories of stages, which store whole batches.</summary>
    private ZoneIntData WithoutBatches(ZoneIntData item)
    {
        // Both fields are passed by ref, so a batch changes its type and its amount together.
        if (!IsStageInventoryItem(item.ZoneType))
            Locator.StorageLogic.TryResolveBatchToSingleStorageItem(ref item.ZoneType, ref item.Value);

        return item;
    }

    /// <summary>
    /// Refuses amounts of 0 or less, which would otherwise leave the stock alone or raise it. Types
    /// without a purse are refused too.
    /// </summary>
    private Purse FindPurse(ZoneIntData item)
    {
        var type = item.ZoneType;
        if (item.Value <= 0)
            throw Refusal($"Trying to deduct 0 or negative amount [{item.Value}]of item [{NameOf(type)}]");

        return Array.Find(_purses, purse => purse.Takes(type))
            ?? throw Refusal($"Unhandled ZoneType: {NameOf(type)} in ItemLogic::Deduct");
    }

    /// <summary>
    /// Specific types stand before the broad tests for storage and buildings. A purse with
    /// PaysRestInHardCurrency must hand the flag on in Pay, or the check would allow a payment that
    /// the feature then refuses. Hard currency reports a stock of 0, so its full amount counts as
    /// missing and enters the sum in EnsurePayable.
    /// </summary>
    private Purse[] CreatePurses() =>
    [
        new(Is(Key.RiftPoints), _ => Locator.RiftLogic.GetRiftPoints(), (x, _) => Locator.RiftLogic.DeductRiftPoints(x.Value)),
        CreatePurse(Key.MergeTwoEnergy, () => Locator.MergeTwoEnergyLogic),
        CreatePurse(Key.RiftEnergy, () => Locator.RiftEnergyLogic),
        CreatePurse(Key.Energy, () => Locator.EnergyLogic),
        new(Is(Key.HardCurrency), _ => 0, (x, _) => Locator.HardCurrencyLogic.PayWithHardCurrency(x))
        {
            TellsItself = true, AlwaysPaysInHardCurrency = true,
        },
        new(
            Is(Key.SoftCurrency),
            _ => Locator.SoftCurrencyLogic.GetAmount(),
            (x, useHardCurrency) => Locator.SoftCurrencyLogic.Deduct(x.Value, useHardCurrency))
        {
            PaysRestInHardCurrency = true,
        },
        new(
            IsIn(Group.AnimalFeed),
            CountPayableFeed,
            (x, _) => Locator.AnimalFeedLogic.DeductFeed(x.ZoneType, FindFeedMill(x.ZoneType), x.Value)),
        new(
            Is(ZoneArchetype.FragmentType),
            type => Locator.FragmentLogic.GetAmount(type),
            (x, _) => Locator.FragmentLogic.Deduct(x.ZoneType, x.Value)),
        new(
            IsStageInventoryItem,
            type => Locator.StageInventoryLogic.GetAmount(type, CurrentStage),
            (x, useHardCurrency) => Locator.StageInventoryLogic.Deduct(x, CurrentStage, useHardCurrency))
        {
            PaysRestInHardCurrency = true,
        },
        new(
            type => Locator.StorageLogic.IsStorageItem(type),
            type => Locator.StorageLogic.GetAmount(type),
            (x, useHardCurrency) => Locator.StorageLogic.Deduct(x, useHardCurrency))
        {
            PaysRestInHardCurrency = true,
        },
        new(
            Is(ZoneArchetype.NpcGachaShard),
            type => Locator.NpcGachaLogic.GetNpcShards(type).Value,
            (x, _) => Locator.NpcGachaLogic.DeductShards(x.ZoneType, x.Value)),
        new(
            Is(ZoneArchetype.NpcGachaPack),
            type => Locator.NpcGachaLogic.GetNpcPacks(type).Value,
            (x, _) => Locator.NpcGachaLogic.DeductPacks(x.ZoneType, x.Value)),
        new(IsBuilding, CountRewardedBuildings, (x, _) => Locator.RewardOverviewLogic.RemoveRewardEntries(x.ZoneType, x.Value)),
    ];

    /// <summary>
    /// Takes a function instead of the logic itself, so that the locator isn't asked while the
    /// constructor is still running.
    /// </summary>
    private Purse CreatePurse(Key energy, Func<IZoneEnergyLogic> owner) =>
        new(Is(energy), _ => owner().GetCurrentEnergy(Now), (x, _) => owner().DeductEnergy(x.Value)) { TellsItself = true };

    private int CountFeed(Key type) => Locator.AnimalFeedLogic.GetRawFeedAmount(type);

    /// <summary>
    /// Counts the buildings that can be taken from the rewards. They are all taken from one reward, so there are none if the rewards have
    /// several levels.
    /// </summary>
    private int CountRewardedBuildings(Key type)
    {
        var rewards = Locator.RewardOverviewLogic;
        // Three buildings of level 2 give 3. Two of level 2 and one of level 1 give 0, because 2
        // differs from the total of 3.
        var ofOneLevel = rewards.GetAmountWithLevel(type, rewards.GetHighestLevelOfReward(type));
        return ofOneLevel == rewards.GetAmount(type) ? ofOneLevel : 0;
    }

    private ItemDeductionInfo CheckCounter(int current, ZoneIntData amount, bool throwException) =>
        Locator.IntDataLogic.CanDeduct(new ZoneIntData(amount.ZoneType, current), amount.Value, useHardCurrency: false, throwException);

    /// <summary>
    /// Counts the feed. This also refuses a feed that no single mill makes, because that would be too late after other items were paid.
    /// </summary>
    private int CountPayableFeed(Key type)
    {
        // Called for its exception alone; the mill is looked up again when the feed is paid.
        FindFeedMill(type);
        return CountFeed(type);
    }

    /// <summary>
    /// The pattern matches a list with exactly one location, so feed with no mill or with several
    /// is refused.
    /// </summary>
    private Key FindFeedMill(Key feed)
    {
        var locations = Design.Recipes.GetProductionLocations(feed);
        return locations is [var location]
            ? location
            : throw Refusal($"Unable to find a distinct recipe for {NameOf(feed)}. Expected 1, actual {locations.Count}");
    }

    /// <summary>
    /// Describes how one feature spends its items: which types it takes, how many it has, and how
    /// it pays. Pay receives the caller's hard currency flag.
    /// </summary>
    private sealed record Purse(Func<Key, bool> Takes, Func<Key, int> Count, Action<ZoneIntData, bool> Pay)
    {
        /// <summary>Whether the feature publishes its own message about the payment.</summary>
        public bool TellsItself { get; init; }

        /// <summary>Whether hard currency can pay for the missing amount, if the payment allows that.</summary>
        public bool PaysRestInHardCurrency { get; init; }

        public bool AlwaysPaysInHardCurrency { get; init; }
    }
}
