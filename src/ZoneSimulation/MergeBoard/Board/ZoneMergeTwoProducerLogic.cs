/*
 * Lets producers create items, whether started by a click or by a free cell nearby. Both ways end
 * in Produce, which draws a type, has the board place it, counts it and takes the energy.
 * CanProduce only answers whether that would work, and the automatic ways ask it first. The board
 * calls back into InvokeNeighbourAutoProducers after each removal, so production and removal can
 * trigger each other. A cooldown is a process tied to the producer's entity, while the number of
 * items made is kept in its state.
 */
using AddContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemAdded.Context;
using RemoveContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemRemoved.RemoveContext;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Items on the board that create other items, either for a click and one energy, or by themselves in the free cells around them.
/// </summary>
public sealed class ZoneMergeTwoProducerLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneMergeTwoProducerState, EntityId> states)
    : ZoneLogic(locator), IZoneMergeTwoProducerLogic
{
    private const int EnergyCost = 1;
    /// <summary>
    /// Reported as the weight when a producer has a single entry, whatever its config says. At 100
    /// it ranks as Normal.
    /// </summary>
    private const int WeightOfOnlyEntry = 100;

    public IZoneListWriteAccess<ZoneMergeTwoProducerState, EntityId> BoardProducerStates => states;

    private IZoneMergeTwoLogic Board => Locator.MergeTwoLogic;

    /// <summary>
    /// Has to run when a producer is created, since Produce fetches this state.
    /// </summary>
    public void AddProducerState(EntityId producerEntityId) => states.Add(new() { EntityId = producerEntityId });

    /// <summary>
    /// Whether the item is a producer. This is false for one that has just been used up, because it has no type any more.
    /// </summary>
    public bool IsProducer(EntityId producerItemEntity, out ZoneMergeTwoProducerConfig producerConfig)
    {
        producerConfig = default;
        return Locator.ZoneTypeLogic.TryGet(producerItemEntity, out var type)
            && Design.MergeTwoProducerConfigs.TryGet(type, out producerConfig);
    }

    /// <summary>
    /// A producer without a process gets DateTime.MinValue as its finish time and so isn't on
    /// cooldown. A finish time equal to currentTime counts as over.
    /// </summary>
    public bool IsOnCooldown(EntityId producerEntityId, DateTime currentTime, out DateTime finishTime, out ProcessId cooldownProcessId)
    {
        var hasProcess = Locator.ProcessLogic.TryGetProcessId(producerEntityId, out cooldownProcessId);
        finishTime = hasProcess ? Locator.ProcessLogic.GetEndTime(cooldownProcessId) : DateTime.MinValue;
        return finishTime > currentTime;
    }

    /// <summary>
    /// Changes nothing. False with reason None means that the item is no producer or has nothing to
    /// produce, so go by the result and not by the reason alone.
    /// </summary>
    public bool CanProduce(Key boardZoneType, EntityId producerItemEntity, DateTime executionTime, out CouldNotInvokeReason reason)
    {
        reason = CouldNotInvokeReason.None;
        if (!IsProducer(producerItemEntity, out var config) || config.Production.Entries is null or [])
            return false;

        // Only the first obstacle is reported. With no energy and a full board, the reason is
        // NotEnoughEnergy.
        if (!config.IgnoreEnergyCost && Locator.MergeTwoEnergyLogic.GetCurrentEnergy(executionTime) <= 0)
            reason = CouldNotInvokeReason.NotEnoughEnergy;
        else if (Board.IsBoardFull(boardZoneType))
            reason = CouldNotInvokeReason.BoardIsFull;
        else if (IsMarked(boardZoneType, producerItemEntity))
            reason = CouldNotInvokeReason.CellIsNotInteractable;
        else if (IsResting(producerItemEntity, executionTime))
            reason = CouldNotInvokeReason.OnCooldown;

        return reason == CouldNotInvokeReason.None;
    }

    /// <summary>
    /// Makes one item and charges for it. The hint is the cell to start the search from; without it
    /// the search starts at the producer's own cell.
    /// </summary>
    public void Produce(Key boardZoneType, EntityId boardItemEntity, BoardPosition? spawnPositionHint)
    {
        // Read once at the start, because CountProduction may destroy the producer and its type,
        // while the steps after it still need the config.
        var config = Design.MergeTwoProducerConfigs.Get(Locator.ZoneTypeLogic.Get(boardItemEntity));
        if (IsResting(boardItemEntity, Now))
            throw Refusal("Can't produce while on cooldown");

        var position = Board.GetEntityBoardPosition(boardZoneType, boardItemEntity);
        var state = states.Get(boardItemEntity);
        // Space and energy are checked before the draw, so a refusal here comes before anything is
        // drawn or placed.
        Board.EnsureFreeCell(boardZoneType);
        if (!config.IgnoreEnergyCost)
            Locator.ItemLogic.EnsurePayable([new(Key.MergeTwoEnergy, EnergyCost)], useHardCurrency: false);

        var (type, weight) = Draw(config);
        var spawnPosition = spawnPositionHint ?? position;
        // The producer's position is passed as the origin, so the added event tells where the item
        // came from even if a hint sends it elsewhere.
        var item = Board.AddBoardItem(boardZoneType, type, spawnPosition, AddContext.Producer, sendEvent: true, position);
        CountProduction(boardZoneType, state, config);

        Locator.QuestSystems.ActionPerformed(Key.QuestActionProduceMergeItem, type, EntityId.Invalid, EntityId.Invalid, 1);
        // Without lucky draws the item is reported as Normal, even if its weight is as low as 1.
        var rarity = HasLuckyDraws(config) ? GetRarityLevelByWeightInLootTable(weight) : RarityLevel.Normal;
        // Carries both the cell asked for and the one where the item landed. They differ when the
        // first is taken, as it is by the producer itself when no hint is given.
        Publish(new MergeTwoBoardItemProduced(
            boardZoneType, item, type, weight, rarity, spawnPosition, Board.GetEntityBoardPosition(boardZoneType, item)));

        if (!config.IgnoreEnergyCost)
            Locator.MergeTwoEnergyLogic.DeductEnergy(EnergyCost);
    }

    /// <summary>
    /// Lets an auto producer fill the free cells around it, one item per cell. Items that aren't
    /// auto producers are ignored.
    /// </summary>
    public void InvokeAutoProductionIfNeeded(Key boardZoneType, EntityId moveEntity)
    {
        if (!IsProducer(moveEntity, out var config) || !config.AutoProduce)
            return;

        var board = Board.GetBoard(boardZoneType);
        foreach (var cell in board.GetAllNeighbourCells(board.GetEntityPosition(moveEntity)))
        {
            // Asked again for each cell, because the previous item may have started a cooldown or
            // used the producer up.
            if (!cell.IsOccupied && CanProduce(boardZoneType, moveEntity, Now, out _))
                Produce(boardZoneType, moveEntity, cell.Position);
        }
    }

    /// <summary>
    /// Lets at most one auto producer next to the freed cell fill it: the first in the state list
    /// that is able to. The cell has to be empty in the stored board by now.
    /// </summary>
    public void InvokeNeighbourAutoProducers(Key boardZoneType, BoardPosition freeBoardPosition)
    {
        var board = Board.GetBoard(boardZoneType);
        // The search is finished before Produce runs, so the states aren't being walked while
        // production changes them.
        var producer = states.Select(state => state.EntityId).FirstOrDefault(FillsTheCell, EntityId.Invalid);
        if (producer != EntityId.Invalid)
            Produce(boardZoneType, producer, freeBoardPosition);

        // A producer that isn't on this board has no position here and is passed over, since the
        // state list isn't split by board.
        bool FillsTheCell(EntityId item) =>
            IsProducer(item, out var config)
            && config.AutoProduce
            && board.TryGetEntityPosition(item, out var position)
            && board.IsAnyNeighbourCell(position, freeBoardPosition)
            && CanProduce(boardZoneType, item, Now, out _);
    }

    /// <summary>
    /// Ends an auto producer's cooldown for hard currency. The refusals come before the payment, so
    /// a refused call costs nothing.
    /// </summary>
    public void SkipAutoProductionCooldown(Key boardZoneType, EntityId itemId, DateTime executionTime)
    {
        if (CanProduce(boardZoneType, itemId, executionTime, out _))
            throw Refusal("Can't skip cooldown because item is not on cooldown");

        if (!IsProducer(itemId, out var config))
            throw Refusal($"Could not find producer with type: {Locator.ZoneTypeLogic.Get(itemId)}");

        if (!config.AutoProduce)
            throw Refusal("Currently we only support skipping auto producers");

        var process = Locator.ProcessLogic.GetProcessId(itemId);
        // The payment is based on the process and comes before Skip, so if it throws, the cooldown
        // goes on.
        Locator.HardCurrencyLogic.PayWithHardCurrency(Key.ProductionTime, process);
        Locator.ProcessLogic.Skip(process);
    }

    /// <summary>
    /// Finds which producer to show for an item. If nothing in the item's chain comes from a
    /// suitable producer, the result is Key.None.
    /// </summary>
    public Key FindProducerType(Key itemType)
    {
        // Tries the item itself, then its lower tiers one by one. If C is merged from B, B from A,
        // and only A is produced, the search for C passes C and B and finds the producer of A.
        var producer = MergeChain.After(itemType, BaseItemOf)
            .Prepend(itemType)
            .Select(FindDirectProducer)
            .FirstOrDefault(type => type != Key.None);
        if (producer == Key.None)
            return Key.None;

        // The best item of the chain that the player knows is shown, or else its first one.
        Func<Key, bool> isKnown = Locator.MergeTwoCollectionsLogic.IsKnown;
        // Climbs the producer's own merge chain and stops at the first unknown tier. With tiers 1
        // and 2 known, 3 unknown and 4 known, starting from tier 1 gives tier 2.
        if (isKnown(producer))
        {
            return MergeChain.After(producer, type => Design.MergeTwoCombinationConfigs.TryGet(type)?.Result)
                .TakeWhile(isKnown)
                .LastOrDefault(producer);
        }

        // Goes down from an unknown producer. From tier 4, with tiers 1 and 2 known, the result is
        // tier 2; with none known it is tier 1. A producer without lower tiers is returned itself.
        var lowerTiers = MergeChain.After(producer, BaseItemOf).ToList();
        return lowerTiers.FirstOrDefault(isKnown, lowerTiers.LastOrDefault(producer));
    }

    /// <summary>
    /// Lower bounds belong to their level: 25 is Normal, 24.9 is Rare, 10 is Rare, 2 is Epic and
    /// 1.9 is Legendary. The arms are tried from the top, so their order matters. Zero and negative
    /// weights fall through to Normal.
    /// </summary>
    public RarityLevel GetRarityLevelByWeightInLootTable(float weightInLootTable) => weightInLootTable switch
    {
        >= 25 => RarityLevel.Normal,
        >= 10 => RarityLevel.Rare,
        >= 2 => RarityLevel.Epic,
        > 0 => RarityLevel.Legendary,
        _ => RarityLevel.Normal,
    };

    /// <summary>Whether rare items of this producer are celebrated, which needs mostly ordinary items and a really rare one.</summary>
    private bool HasLuckyDraws(ZoneMergeTwoProducerConfig config)
    {
        // The cast drops fractions, so 9.6 counts as 9 and passes the first test. Weights 80, 15,
        // 5 qualify; 60, 30, 10 don't, as the lowest is above 9; 40, 20, 20, 15, 5 don't, as only
        // 40 is Normal. Min throws on an empty list, which Draw has already refused by the time
        // Produce gets here.
        var weights = config.Production.Entries.ConvertAll(entry => (int)entry.ProbabilityWeight);
        return weights.Min() <= 9 && weights.Where(weight => GetRarityLevelByWeightInLootTable(weight) == RarityLevel.Normal).Sum() >= 70;
    }

    /// <summary>
    /// Picks the type to create and returns it with its weight, from which the rarity is worked
    /// out. A single entry needs no random draw. If a type is listed twice, the weight of its first
    /// entry is returned.
    /// </summary>
    private (Key Type, float Weight) Draw(ZoneMergeTwoProducerConfig config)
    {
        var entries = config.Production.Entries;
        if (entries is null or [])
            throw Refusal($"Can not produce item. No production entries defined in {config.ZoneType}.");

        if (entries is [var only])
            return (only.ZoneType, WeightOfOnlyEntry);

        var type = Locator.RandomLootLogic.GetShuffleBagLoot(config);
        return (type, entries.Find(entry => entry.ZoneType == type).ProbabilityWeight);
    }

    /// <summary>
    /// Counts the new item, then either removes the used-up producer or stores the count and
    /// perhaps starts a rest. With a cap of 5, the fifth item removes the producer.
    /// </summary>
    private void CountProduction(Key boardZoneType, ZoneMergeTwoProducerState state, ZoneMergeTwoProducerConfig config)
    {
        var count = ++state.ProductionCounter;
        if (config.HasProductionCap && count >= config.ProductionAmountCap)
        {
            // Destroys the producer's states, so the method returns without storing the count or
            // starting a cooldown. The freed cell can in turn set off a neighbouring auto
            // producer.
            Board.RemoveBoardItem(boardZoneType, state.EntityId, RemoveContext.ProducerCapReached, destroyEntityStates: true);
            return;
        }

        states.Set(state);
        // With a batch of 3 and a cooldown of 60, the producer rests for 60 seconds after items 3,
        // 6, 9 and so on. The amount is compared with 0 first, because the remainder would
        // otherwise divide by zero.
        if (config.ProductionBatchCooldown >= 1 && config.ProductionBatchAmount != 0 && count % config.ProductionBatchAmount == 0)
            StartCooldown(state.EntityId, TimeSpan.FromSeconds(config.ProductionBatchCooldown));
    }

    /// <summary>
    /// The process from an earlier cooldown is started again if there is one, so a new one is
    /// created only when the producer has none.
    /// </summary>
    private void StartCooldown(EntityId producer, TimeSpan duration)
    {
        if (!Locator.ProcessLogic.TryGetProcessId(producer, out var process))
            process = Locator.EntityManager.CreateProcess(producer, EntityIdConstants.HomeStage);

        Locator.ProcessLogic.Start(process, Now, duration);
        Publish(new MergeTwoBoardItemProcessStarted(producer));
    }

    /// <summary>
    /// A producer without a process has no cooldown to wait for and isn't resting.
    /// </summary>
    private bool IsResting(EntityId producer, DateTime time) =>
        Locator.ProcessLogic.TryGetProcessId(producer, out var process) && !Locator.ProcessLogic.IsFinished(process, time);

    private bool IsMarked(Key boardZoneType, EntityId item) =>
        Board.IsCellCovered(boardZoneType, item)
            || Board.IsCellHidden(boardZoneType, item)
            || Board.IsCellLocked(boardZoneType, item, out _);

    /// <summary>
    /// Turns the Try pattern into a nullable key, the form in which MergeChain.After takes its
    /// steps; null means that there is no lower tier.
    /// </summary>
    private Key? BaseItemOf(Key type) => Board.TryGetBaseItem(type, out var baseType) ? baseType : null;

    /// <summary>
    /// Finds a producer to which the player can be led. Free ones that don't work by themselves, such as parcels, aren't suitable.
    /// </summary>
    private Key FindDirectProducer(Key itemType) => Design.MergeTwoProducerConfigs
        .Where(config => config.AutoProduce || !config.IgnoreEnergyCost)
        .FirstOrDefault(config => config.Production.Entries?.Exists(entry => entry.ZoneType == itemType) == true)
        .ZoneType;
}
