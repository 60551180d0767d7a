/*
 * Treats a field as a view on the production logic: no production means empty, an unfinished one
 * means growing and a finished one means ready. Seed pays for and starts that production, and
 * Harvest collects and removes it, which makes the field empty again. The queries derive their
 * answers from the same production, so there is no separate state to keep in step.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Fields. A field has no record, because its whole state is the single production that it can have.</summary>
public sealed class ZoneFarmPlotLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneFarmPlotLogic
{
    private IZoneProductionLogic Productions => Locator.ProductionLogic;

    public ZoneFarmPlotInfo GetInfo(EntityId entityId, DateTime dateTime)
    {
        // For an empty field the start time is just the queried time, so it says nothing about a
        // crop.
        if (Productions.TryGetProduction(entityId) is not { } crop)
            return new ZoneFarmPlotInfo { ReferenceId = entityId, ProductionStartTime = dateTime, State = FarmPlotState.Empty };

        var helpers = Locator.NpcGachaBoostLogic;
        // The start time falls back to the queried time if the process has no record. Either of
        // the two boost kinds is enough to mark the field as boosted.
        return new ZoneFarmPlotInfo
        {
            ReferenceId = entityId,
            ProcessId = crop,
            ProductionStartTime = Locator.ProcessLogic.Data.TryGet(crop)?.StartTime ?? dateTime,
            CropRecipe = Productions.GetTypeOfProduction(crop),
            State = Productions.IsFinished(crop, dateTime) ? FarmPlotState.Completed : FarmPlotState.Producing,
            IsBoosted = helpers.IsBoostActive(crop, ZoneArchetype.ProductionAdditionalResourceBoosts)
                || helpers.IsBoostActive(crop, ZoneArchetype.ProductionAmountBoost),
        };
    }

    /// <summary>
    /// Evaluated lazily, so the result reflects the fields at the time of enumeration. Copy it
    /// before planting in a loop over it.
    /// </summary>
    public IEnumerable<EntityId> GetEmptyFarmPlots() => GetHomePlots().Where(plot => Productions.GetProductionCount(plot) == 0);

    public IEnumerable<EntityId> GetFarmPlotsReadyToBeHarvested(DateTime executionTime) =>
        GetHomePlots().Where(plot => Productions.TryGetProduction(plot) is { } crop && Productions.IsFinished(crop, executionTime));

    public void Seed(EntityId id, Key recipe, bool useHardCurrency)
    {
        // Must come before the payment, because a field holds one production at most.
        EnsureEmpty(id);
        Productions.PayAndStart(id, CurrentStage, recipe, Now, useHardCurrency);
        Publish(new ZoneEntitySeededEvent(id, recipe));
        Locator.QuestSystems.ActionPerformed(Key.QuestActionProductionStarted, recipe, CurrentStage, id, amount: 1);
    }

    public void EnsureEmpty(EntityId id)
    {
        // A finished crop blocks the field as well, until it is harvested and its production
        // removed.
        if (Productions.GetProductionCount(id) > 0)
            throw new InvalidOperationException($"Cannot seed farm plot: {id}, because a production is already running");
    }

    public void Harvest(EntityId entityId, bool publishLootCollectedEvent)
    {
        var crop = Productions.GetProduction(entityId);
        // Read before the production is collected and removed, because the loot is looked up
        // through it.
        var harvest = Productions.GetProductionLoot(crop);
        Productions.Collect(crop);
        Productions.RemoveProduction(crop);

        Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.Harvest, harvest.ZoneType, harvest.Value);
        // Callers that pass false get the harvest and its task progress without the loot event.
        if (publishLootCollectedEvent)
            PublishLoot(entityId, harvest);
    }

    /// <summary>
    /// Limits both list queries to the home stage. Fields elsewhere don't show up in them, though
    /// GetInfo still answers for their ids.
    /// </summary>
    private IEnumerable<EntityId> GetHomePlots() =>
        Locator.EntityQuery.GetAll(Has.LocationState, EntityIdConstants.HomeStage, Key.FarmPlot);
}
