/*
 * Answers questions about the boat from its stored record, the crates and the two timers, without
 * changing any of them. GetBoatState derives the phase, and the readiness checks and the shown
 * requests build on it. Crate queries compare delivered amounts with the current order by
 * position, and reward queries turn the number of full crates into loot. The commands in the other
 * half of the class use these same queries as their guards.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneBoatLogic
{
    /// <summary>
    /// Falls back to an empty array because the record has no order before the first boarding.
    /// </summary>
    private ZoneBoatCrateRequestConfig[] Requests => State.OrderConfig.Requests ?? [];

    public ZoneBoatState GetBoatData() => State;

    public bool IsBoatTutorialComplete() => State.FinishedTutorialOrder;

    /// <summary>
    /// The order of the cases matters. The travel timer starts together with the boarding timer and
    /// covers both spans, so boarding must be tested first or a loading boat would count as sent
    /// away. The phase is not stored, so it changes by itself when a timer runs out.
    /// </summary>
    public BoatState GetBoatState(DateTime executionTime) => State switch
    {
        _ when IsRunning(State.BoardingProcess, executionTime) => BoatState.BoardingStarted,
        _ when IsRunning(State.TravelProcess, executionTime) => BoatState.SentAway,
        { OrderConfig.Requests: [] } => BoatState.Inactive,
        { FinishedTutorialOrder: true } => BoatState.Arrived,
        _ => BoatState.Tutorial,
    };

    public bool IsReadyToStartBoarding(DateTime executionTime) =>
        GetBoatState(executionTime) is not (BoatState.BoardingStarted or BoatState.SentAway);

    /// <summary>
    /// Rewards stay locked while boarding runs, because more crates can still be filled. Afterwards
    /// they can be collected during travel or after the return.
    /// </summary>
    public bool IsRewardReadyForCollection(DateTime executionTime) =>
        GetBoatState(executionTime) != BoatState.BoardingStarted && HasUncollectedTiers();

    /// <summary>
    /// Prefers the waiting order. Without one, it returns the tutorial order until the tutorial is
    /// finished, then the order at the current index.
    /// </summary>
    public ZoneBoatOrderConfig GetNextOrder() =>
        HasRequests(State.NextOrderConfig) ? State.NextOrderConfig : GetNewOrder(ignoreTutorial: false);

    public List<Key> GetProducts(DateTime executionTime) =>
        [.. GetShownRequests(executionTime).Select(request => request.Request.ZoneType)];

    /// <summary>Tells for each visible request whether the player has the goods for one crate.</summary>
    public List<bool> GetFillableCrate(DateTime executionTime)
    {
        var isLoading = GetBoatState(executionTime) != BoatState.Arrived;
        return [.. GetShownRequests(executionTime).Select((request, index) => CanFill(request.Request, index))];

        bool CanFill(ZoneIntData goods, int index)
        {
            // After arrival the crates belong to the old order and may have fewer positions than
            // the shown one. isLoading is therefore tested before the index is used, and 0 is
            // taken as delivered. Otherwise the unfilled crate with the most goods counts: for a
            // request of 5 with crates at 5, 0 and 0, the player needs 5 more.
            var mostDelivered = _crates
                .Where(crate => isLoading && crate.FilledRequest[index] != goods.Value)
                .Select(crate => crate.FilledRequest[index])
                .Append(0)
                .Max();
            return Locator.ItemLogic.CanDeduct(goods.ZoneType, goods.Value - mostDelivered, useHardCurrency: false).HasEnough;
        }
    }

    public ZoneBoatCrateState GetCrateData(int crateIndex) =>
        crateIndex >= 0 && crateIndex < _crates.Count ? _crates[crateIndex] : throw Refusal($"Index out of range {crateIndex}");

    public bool IsItemInCrateFilled(int crateIndex, int itemIndex) =>
        GetRequest(itemIndex).Request.Value <= GetCrateData(crateIndex).FilledRequest[itemIndex];

    public bool IsCrateFilled(int index) => IsFilled(GetCrateData(index));

    public int GetFullCrateCount() => _crates.Count(IsFilled);

    /// <summary>
    /// Also true if there are no crates.
    /// </summary>
    public bool IsBoatCompletelyFilled() => _crates.TrueForAll(IsFilled);

    public ZoneIntData GetConsumableDepositPrice(int crateId, int itemId) => new(Key.Coupon, Config.FertilizerCost);

    public ZoneIntData GetSoftSkipPrice(DateTime executionTime) => new(Key.Whistle, Config.FertilizerCost);

    public ZoneIntData GetHardCurrencySkipPrice(DateTime executionTime) =>
        GetPriceOfTime(Key.QuestTime, Processes.GetTimeUntilProcessFinished(State.TravelProcess, executionTime));

    /// <summary>
    /// Adds up the tiers from the first to the number of full crates. With two of three crates
    /// full, tiers 0 and 1 are paid and tier 2 is not. The chest key is considered only when all
    /// crates are full.
    /// </summary>
    public List<ZoneIntData> GetCurrentRewards(DateTime executionTime)
    {
        var tiers = State.OrderConfig.TierRewards ?? [];
        var reached = GetFullCrateCount();
        if (tiers.Length < reached)
            throw Refusal($"The boat's order has rewards for {tiers.Length} crates, but {reached} are filled");

        var sum = new Dictionary<Key, int>();
        foreach (var tier in tiers[..reached])
            sum.AddResource(tier.Rewards ?? []);

        return WithChestKey(sum.ToList(), IsBoatCompletelyFilled(), executionTime);
    }

    /// <summary>
    /// Returns the rewards of this one tier, not the sum of the tiers below it. The array is copied
    /// into a new list.
    /// </summary>
    public List<ZoneIntData> GetTierRewards(ZoneBoatTierRewardConfig rewardConfig, bool isFinalTier, DateTime now) =>
        WithChestKey([.. rewardConfig.Rewards ?? []], isFinalTier, now);

    private List<ZoneIntData> WithChestKey(List<ZoneIntData> rewards, bool isFinalTier, DateTime time) =>
        isFinalTier && Locator.ChestEncounterLogic.CanReceiveKeyFromBoat(time)
            ? [.. rewards, Locator.ChestEncounterLogic.GetRewardForFinalBoatTask()]
            : rewards;

    private static bool HasRequests(ZoneBoatOrderConfig order) => order.Requests is [_, ..];

    /// <summary>
    /// The flag is set at boarding and cleared on payout, which prevents a second payout. A trip
    /// without a full crate has nothing to collect, so it doesn't block the next boarding.
    /// </summary>
    private bool HasUncollectedTiers() => State.RewardsApplicationPending && _crates.Exists(IsFilled);

    /// <summary>
    /// The processes don't exist before the first boarding, so the id is checked before the process
    /// logic is asked.
    /// </summary>
    private bool IsRunning(ProcessId process, DateTime time) => process.IsValid && Processes.IsRunning(process, time);

    private bool IsFilled(ZoneBoatCrateState crate) => Requests.Zip(crate.FilledRequest).All(x => x.Second >= x.First.Request.Value);

    private ZoneBoatCrateRequestConfig GetRequest(int index) =>
        index >= 0 && index < Requests.Length ? Requests[index] : throw Refusal($"The boat's order has no request {index}");

    private ZoneBoatCrateRequestConfig[] GetShownRequests(DateTime time) =>
        GetBoatState(time) == BoatState.Arrived ? GetNextOrder().Requests ?? [] : Requests;
}
