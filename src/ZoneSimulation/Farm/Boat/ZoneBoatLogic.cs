/*
 * Carries out the boat's commands and moves its record from one trip to the next.
 * StartBoardingCountdown picks the order, empties the crates and starts both timers, DepositCrate
 * fills one request at a time, and SendBoatAway or the end of the boarding time begins the travel.
 * Rewards are then paid once through ApplyCurrentRewards. Commands check their conditions first
 * and refuse by throwing, and most of the changes go through the shared State property.
 * InitializeData must have set the entity before the first boarding, because the timers are
 * created for it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The cargo boat. It is loaded for a while, travels, and returns for the next order. Every crate needs all goods of the order.
/// </summary>
public sealed partial class ZoneBoatLogic(IZoneLocator locator, IBoatDataResolver boat, List<ZoneBoatCrateState> crates)
    : ZoneLogic(locator), IZoneBoatLogic
{
    /// <summary>Tasks count boats with exactly this many full crates, no matter how many crates there are.</summary>
    private const int CratesOfCompleteBoat = 3;

    /// <summary>
    /// This is the caller's list, not a copy, so it is changed in place and never replaced.
    /// </summary>
    private readonly List<ZoneBoatCrateState> _crates = crates;

    /// <summary>
    /// The boat's record. Rewards can raise the player's level, which changes it, so don't keep a copy while they are granted.
    /// </summary>
    private ZoneBoatState State
    {
        get => boat.BoatState;
        set => boat.BoatState = value;
    }

    private ZoneBoatConfig Config => Design.ZoneBoatConfig;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public void InitializeData(EntityId entityId) => State = State with { Entity = entityId };

    /// <summary>
    /// The index restarts because the new level can have another order list. An order that is
    /// already waiting stays and is still used for the next trip.
    /// </summary>
    public void OnPlayerLevelUp() => State = State with { CurrentOrderIndex = 0 };

    public void StartBoardingCountdown(DateTime executionTime)
    {
        if (IsRewardReadyForCollection(executionTime))
            throw Refusal("Rewards must be gathered first");

        if (!IsReadyToStartBoarding(executionTime))
            throw Refusal("Boat is not ready to be boarded yet");

        // A waiting order during the tutorial means that the tutorial order was already set up.
        // Going on would replace it and empty its crates, so a repeated call does nothing.
        if (!State.FinishedTutorialOrder && HasRequests(State.NextOrderConfig))
            return;

        // The order must come first, because the crates get one position for each of its requests.
        // The timers must exist before they can be started, and in the tutorial they are created
        // here but left unstarted.
        GenerateOrder();
        InitializeCrateData();
        CreateProcesses();
        State = State with { RewardsApplicationPending = true };

        // The first order has no time limit until something was delivered for it.
        if (State.FinishedTutorialOrder)
            StartBoardAndTravelProcesses(executionTime);

        Publish(new ZoneBoatDataChangedEvent());
    }

    /// <summary>
    /// Delivers one whole request to one crate, paid with the goods or with a coupon, and grants
    /// that request's rewards. Tier rewards for full crates are paid later.
    /// </summary>
    public void DepositCrate(DateTime executionTime, int crateIndex, int requestIndex, bool useConsumable, bool useHardCurrency)
    {
        if (GetBoatState(executionTime) is not (BoatState.Tutorial or BoatState.BoardingStarted) and var state)
            throw Refusal($"Invalid BoatState {state} to DepositCrate");

        var request = GetRequest(requestIndex);
        // The crate is a struct, but this list is shared with the stored crate, so writing to it
        // below changes the boat.
        var delivered = GetCrateData(crateIndex).FilledRequest;
        // A request is filled in a single step, so an amount above 0 means that it was already
        // delivered.
        if (delivered[requestIndex] > 0)
        {
            throw Refusal(
                $"Attempt to partially fill request with index {requestIndex} not allowed. FilledRequest value: {delivered[requestIndex]}");
        }

        var rewards = request.Rewards ?? [];
        // The rewards are checked before the payment, so that a refusal here doesn't cost the
        // player any goods.
        Locator.ItemLogic.EnsureGrantable(rewards);

        Locator.ItemLogic.Deduct([useConsumable ? GetConsumableDepositPrice(crateIndex, requestIndex) : request.Request], useHardCurrency);
        GrantLoot(EntityId.Invalid, rewards);
        var orderId = State.OrderConfig.OrderId;
        Locator.QuestSystems.ActionPerformed(Key.QuestActionBoatLoadCrate, Key.None, CurrentStage, orderId, 1);
        // The full amount is recorded even if a coupon was used instead of the goods.
        delivered[requestIndex] = request.Request.Value;
        if (!State.FinishedTutorialOrder)
            SetBoatTutorialCompleted(executionTime);

        Publish(new ZoneBoatRequestCompleteEvent(orderId, crateIndex, requestIndex, request.Request, rewards));
        Publish(new ZoneBoatDataChangedEvent());
    }

    /// <summary>
    /// Starts the timers only if the boarding process exists and has no start time, which is how
    /// the tutorial order is left. If no boarding took place yet, only the flag changes, and the
    /// next boarding is timed from the start.
    /// </summary>
    public void SetBoatTutorialCompleted(DateTime executionTime)
    {
        State = State with { FinishedTutorialOrder = true };
        if (State.BoardingProcess.IsValid && Processes.GetStartTime(State.BoardingProcess) == default)
            StartBoardAndTravelProcesses(executionTime);
    }

    public void SendBoatAway(DateTime executionTime)
    {
        if (State.BoardingProcess.IsInvalid)
            throw Refusal("Try to send boat away BEFORE boat boarding");

        if (!Processes.IsRunning(State.BoardingProcess, executionTime))
            throw Refusal("Try to send boat away AFTER boarding time is over");

        // The travel timer and the rewards are checked before either timer is touched, so that a
        // refusal leaves the boat boarding.
        Processes.EnsureSkippable(State.TravelProcess);
        if (HasUncollectedTiers())
            Locator.ItemLogic.EnsureGrantable(GetCurrentRewards(executionTime));

        // Ending the boarding timer also unlocks the rewards, which ApplyCurrentRewards would
        // otherwise refuse. The travel timer still contains the unused boarding time, so it is
        // restarted with the travel time alone. With 600 seconds of boarding and 3600 of travel, a
        // boat sent away after 100 seconds returns at 3700 instead of 4200.
        Processes.Skip(State.BoardingProcess);
        Processes.Skip(State.TravelProcess);
        Processes.Start(State.TravelProcess, executionTime, TimeSpan.FromSeconds(Config.TravelTimeSeconds));

        if (HasUncollectedTiers())
            ApplyCurrentRewards(executionTime, boatSentAway: true);
        else
            Publish(new ZoneBoatRewardCollectedEvent(State.OrderConfig.OrderId, FilledCrates: 0, BoatSentAway: true));
    }

    public void ApplyCurrentRewards(DateTime executionTime) => ApplyCurrentRewards(executionTime, boatSentAway: false);

    public void SkipTravelTimer(bool payHardCurrency)
    {
        if (!IsRunning(State.TravelProcess, Now))
            throw Refusal("Attempt to use SkipTravelTimer when TravelProcess is not running");

        // The payment comes before the skip, because the hard currency price depends on the time
        // that is left.
        if (payHardCurrency)
            Locator.HardCurrencyLogic.PayWithHardCurrency(GetHardCurrencySkipPrice(Now));
        else
            Locator.ItemLogic.Deduct([GetSoftSkipPrice(Now)], useHardCurrency: false);

        Processes.Skip(State.TravelProcess);
        Publish(new ZoneBoatSkipTravelTimeEvent());
    }

    private void ApplyCurrentRewards(DateTime executionTime, bool boatSentAway)
    {
        if (!IsRewardReadyForCollection(executionTime))
            throw Refusal("Rewards have already been applied");

        // Full crates are counted before the loot is granted, and the same number goes into the
        // event and the task check.
        var fullCrates = GetFullCrateCount();
        GrantLoot(EntityId.Invalid, GetCurrentRewards(executionTime));
        // State is read again here, after the grant. If the loot raised the level, the order index
        // that was reset to 0 is kept.
        State = State with { RewardsApplicationPending = false };
        Publish(new ZoneBoatRewardCollectedEvent(State.OrderConfig.OrderId, fullCrates, boatSentAway));

        if (fullCrates == CratesOfCompleteBoat)
            Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.CompleteBoat, Key.BoatSignboard, 1);

        // The cooldown starts only after the payout. GetCurrentRewards asks the same question
        // about the chest key, so starting it earlier could drop the key from the loot.
        if (IsBoatCompletelyFilled() && Locator.ChestEncounterLogic.CanReceiveKeyFromBoat(executionTime))
            Locator.ChestEncounterLogic.StartCooldownForFinalBoatTaskReward(executionTime);
    }

    /// <summary>
    /// Creates the next order. As on the server, the index advances by two for the first trip, because no order is waiting for it.
    /// </summary>
    private void GenerateOrder()
    {
        var hasNext = HasRequests(State.NextOrderConfig);
        // The three values are computed from the old record, which is replaced only at the end.
        // With five orders, index 4 and a waiting order, the waiting order boards, order 4 waits
        // next, and the index wraps to 0. On the tutorial trip with index 0, the tutorial order
        // boards, order 0 waits, and the index becomes 2.
        State = State with
        {
            OrderConfig = GetNextOrder(),
            NextOrderConfig = GetNewOrder(ignoreTutorial: true),
            CurrentOrderIndex = (State.CurrentOrderIndex + (hasNext ? 1 : 2)) % GetOrdersOfLevel().Count,
        };
    }

    private ZoneBoatOrderConfig GetNewOrder(bool ignoreTutorial)
    {
        if (!State.FinishedTutorialOrder && !ignoreTutorial)
            return Config.TutorialOrder;

        var orders = GetOrdersOfLevel();
        // The remainder keeps a stored index valid if the current list is shorter than the one it
        // was computed for.
        return orders[State.CurrentOrderIndex % orders.Count];
    }

    /// <summary>Returns the orders of the player's level, or of the nearest lower level that has some.</summary>
    private List<ZoneBoatOrderConfig> GetOrdersOfLevel()
    {
        // Level 4 looks at entries 0 to 3. If entry 3 has no orders, entry 2 is used. Levels below
        // 1 use entry 0, and if no entry has orders, the missing list leads to the refusal.
        var level = Locator.LevelXpLogic.Level;
        return (Config.ScriptedOrdersByLevel ?? []).Take(Math.Max(level, 1)).LastOrDefault(entry => entry.Orders is [_, ..]).Orders
            ?? throw Refusal($"All BoatOrder below level {level} are empty");
    }

    private void InitializeCrateData()
    {
        // Each crate gets a list of its own filled with zeros, so a delivery to one crate doesn't
        // show up in another.
        _crates.Clear();
        for (var i = 0; i < Config.CrateCount; i++)
            _crates.Add(new() { FilledRequest = [.. new int[Requests.Length]] });
    }

    /// <summary>
    /// Creates each timer only once; later trips start the same processes again.
    /// </summary>
    private void CreateProcesses()
    {
        if (State.BoardingProcess.IsInvalid)
            State = State with { BoardingProcess = Locator.EntityManager.CreateProcess(State.Entity, EntityIdConstants.HomeStage) };

        if (State.TravelProcess.IsInvalid)
            State = State with { TravelProcess = Locator.EntityManager.CreateProcess(State.Entity, EntityIdConstants.HomeStage) };
    }

    /// <summary>
    /// Both timers start at the same moment, and the travel timer spans boarding plus travel. The
    /// boat therefore departs without another command: with 600 and 3600 seconds, it counts as sent
    /// away from 600 until 4200.
    /// </summary>
    private void StartBoardAndTravelProcesses(DateTime time)
    {
        Processes.Start(State.BoardingProcess, time, TimeSpan.FromSeconds(Config.BoardingTimeSeconds));
        Processes.Start(State.TravelProcess, time, TimeSpan.FromSeconds(Config.BoardingTimeSeconds + Config.TravelTimeSeconds));
    }
}
