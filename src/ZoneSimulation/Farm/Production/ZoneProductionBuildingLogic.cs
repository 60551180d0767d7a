/*
 * Lets the player queue recipes, collect goods and buy slots in a production building. GetInfo
 * gathers the building's state, its productions and the golden pass slot, and Create uses it to
 * see whether a slot is free. The production queue logic handles order and collecting, the
 * production logic handles recipes and payment, and this class stores the number of unlocked
 * slots.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Buildings with a queue of recipes in a limited number of slots. Finished goods that wait to be collected don't need a slot.
/// </summary>
public sealed class ZoneProductionBuildingLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneProductionBuildingState, EntityId, EntityId> data)
    : ZoneLogic(locator), IZoneProductionBuildingLogic
{
    public IZoneCompositeListWriteAccess<ZoneProductionBuildingState, EntityId, EntityId> Data => data;

    IZoneListReadAccess<ZoneProductionBuildingState, EntityId> IZoneProductionBuildingDataProvider.Data => data;

    private IZoneProductionLogic Productions => Locator.ProductionLogic;

    private IZoneProductionQueueLogic Queue => Locator.ProductionQueueLogic;

    public ZoneProductionInfo GetInfo(EntityId entityId, DateTime atTime)
    {
        var building = data.Get(entityId);
        // Loaded once and passed to the queue methods, so that running, queued and finished goods
        // come from the same list.
        var productions = Productions.GetAllProductions(entityId);
        var running = Queue.GetRunningProduction(productions, atTime);
        // The pass slot is added at query time and not saved with the building, so SlotsUnlocked
        // drops by one when the pass slot is no longer unlocked.
        var passSlot = Locator.GoldenPassEventLogic.GetProductionSlotState(entityId, atTime);
        // The start time is the default date when nothing is running, so check GoodInProduction
        // first.
        return new ZoneProductionInfo
        {
            GoodInProduction = running,
            ProductionStartTime = running.IsValid ? Productions.GetStartTime(running) : default,
            QueuedGoods = Queue.GetQueuedProductions(productions, atTime, orderByTime: true)
                .ConvertAll(
                    id => new ZoneQueuedProductionInfo(Productions.GetTypeOfProduction(id), Productions.GetProductionAmount(id), id)),
            FinishedProductions = GetFinishedProductions(productions, atTime)
                .ConvertAll(
                    id => new ZoneLootInfo { Key = Productions.GetTypeOfProduction(id), Amount = Productions.GetProductionAmount(id) }),
            SlotsUnlocked = building.UnlockedSlots + (passSlot == GoldenPassSlotState.Unlocked ? 1 : 0),
            GoldenPassSlotState = passSlot,
        };
    }

    /// <summary>Returns the price of a slot. All slots beyond the list cost as much as its last one.</summary>
    public int GetSlotUnlockCost(Key buildingType, int slotIndex)
    {
        var config = Design.ProductionBuildings.Get(buildingType);
        if (slotIndex < config.InitialSlotAmount)
            throw Refusal($"Slot {slotIndex} for building {NameOf(buildingType)} is already unlocked initially");

        // Slot indexes count from 0. With 2 initial slots and prices 10 and 20, slot 2 costs 10,
        // slot 3 costs 20, and slot 5 is capped at the last entry and also costs 20.
        return config.SlotUnlockCost is [_, ..] prices
            ? prices[Math.Min(slotIndex - config.InitialSlotAmount, prices.Count - 1)]
            : throw Refusal($"Building {NameOf(buildingType)} has no slot prices defined");
    }

    public bool HasFinishedProductions(EntityId entityId, DateTime atTime) => Queue.HasFinishedProductions(entityId, atTime);

    /// <summary>
    /// False if the building holds nothing but finished goods.
    /// </summary>
    public bool HasGoodsInProduction(EntityId entityId, DateTime atTime) =>
        Queue.HasRunningProduction(entityId, atTime) || Queue.HasQueuedProduction(entityId, atTime);

    public List<ProcessId> GetFinishedProductions(List<ProcessId> allProductions, DateTime atTime) =>
        Queue.FilterFinishedProductions(allProductions, atTime);

    public int GetMaxSlotAmount(Key buildingType) => Design.ProductionBuildings.Get(buildingType).MaxSlotAmount;

    public void Create(EntityId entityId, Key itemToProduce, bool useHardCurrency)
    {
        var info = GetInfo(entityId, Now);
        // Two queued goods and one running fill three slots, so a fourth is refused.
        if (info.QueuedGoods.Count + (info.GoodInProduction.IsValid ? 1 : 0) >= info.SlotsUnlocked)
            throw Refusal("Cannot add a new production because all slots are full");

        var type = TypeOf(entityId);
        var limits = Locator.RecipeLogic;
        if (limits.IsProductionLimitReached(type, itemToProduce))
            throw Refusal("Cannot add a new production because lifetime production limit is reached");

        // Comes before the limited amount is raised, so that a refusal here doesn't use up part of
        // the lifetime limit.
        Productions.EnsureProducible(entityId, itemToProduce, count: 1, useHardCurrency);
        // Recipes without a positive limit are not counted.
        if (limits.GetProductionLimit(type, itemToProduce) > 0)
            limits.IncreaseLimitedProducedAmount(type, itemToProduce);

        // The production is queued first because the payment needs the process id that this
        // returns.
        Productions.PayProduction(Queue.EnqueueProduction(entityId, itemToProduce), useHardCurrency);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionProductionStarted, itemToProduce, CurrentStage, entityId, amount: 1);
    }

    public void SkipTimer(EntityId entityId) => Queue.SkipTimer(entityId);

    public void Collect(EntityId entityId)
    {
        if (Locator.LocationLogic.GetStageId(entityId) != CurrentStage)
            throw Refusal($"Trying to collect production building {entityId} that is not within our stage: {CurrentStage}");

        // The first production in the list is the one reported to the quests, so it must be the
        // one that Queue.Collect takes.
        if (Productions.GetAllProductions(entityId) is not [var first, ..])
            throw Refusal($"Trying to collect from Production Building {entityId} with no production");

        // Read before collecting, while the production can still be looked up by its id.
        var loot = Productions.GetProductionLoot(first);
        Queue.Collect(entityId);
        Locator.QuestSystems.ActionPerformed(
            Key.QuestActionCollectItemFromProductionBuilding, loot.ZoneType, CurrentStage, entityId, loot.Value);
    }

    public void UnlockSlot(EntityId entityId)
    {
        var building = data.Get(entityId);
        var type = TypeOf(entityId);
        // Compares the building's own slots, so a golden pass slot doesn't count towards the
        // maximum.
        if (building.UnlockedSlots >= GetMaxSlotAmount(type))
            throw Refusal("All slots already unlocked");

        // The current count is also the index of the next slot: with slots 0 and 1 unlocked, the
        // price is that of slot 2. Paying comes first, so a refused payment unlocks nothing.
        Locator.HardCurrencyLogic.Deduct(GetSlotUnlockCost(type, building.UnlockedSlots));
        data.Set(building with { UnlockedSlots = building.UnlockedSlots + 1 });
    }
}
