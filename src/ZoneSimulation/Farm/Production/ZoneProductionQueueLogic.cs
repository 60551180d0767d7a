/*
 * Chains a location's batches by their stored start times. EnqueueProduction starts a new batch
 * where the last one ends, and which batches are finished, running or scheduled is worked out anew
 * for the time that is asked about. Collecting removes a batch, so the queue shrinks without a
 * counter to maintain. Later starts don't move by themselves when an earlier batch gets shorter or
 * longer: RescheduleProductionQueue has to be called to close or open the gap, as SkipTimer does.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Productions that run one after the other. A queue consists only of a location's productions and their start times.</summary>
public sealed class ZoneProductionQueueLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneProductionQueueLogic
{
    private IZoneProductionLogic Productions => Locator.ProductionLogic;

    public bool HasFinishedProductions(EntityId entityId, DateTime atTime) => GetFinishedProductions(entityId, atTime).Count > 0;

    public bool HasRunningProduction(EntityId entityId, DateTime atTime) => GetRunningProduction(entityId, atTime).IsValid;

    public bool HasQueuedProduction(EntityId entityId, DateTime atTime) =>
        GetQueuedProductionAmount(Productions.GetAllProductions(entityId), atTime) > 0;

    /// <summary>
    /// One finished batch of the type is enough for a location to be included. The set drops
    /// locations that were passed twice.
    /// </summary>
    public IReadOnlyCollection<EntityId> GetProductionLocationsForFinishedProductionOfType(
        Key zoneType, IReadOnlyCollection<EntityId> productionLocations, DateTime atTime) =>
        productionLocations
            .Where(location => GetFinishedProductions(location, atTime).Exists(id => Productions.GetTypeOfProduction(id) == zoneType))
            .ToHashSet();

    public List<ProcessId> GetFinishedProductions(EntityId entityId, DateTime dateTime) =>
        FilterFinishedProductions(Productions.GetAllProductions(entityId), dateTime);

    public List<ProcessId> FilterFinishedProductions(List<ProcessId> allProductions, DateTime atTime) =>
        allProductions.FindAll(id => Productions.IsFinished(id, atTime));

    /// <summary>
    /// Returns a new list and leaves the given one as it is. Without orderByTime the order is that
    /// of the input, which saves the sort where only a maximum or a count is needed.
    /// </summary>
    public List<ProcessId> GetQueuedProductions(List<ProcessId> productions, DateTime atTime, bool orderByTime)
    {
        var queued = productions.FindAll(id => Productions.IsScheduled(id, atTime));
        return orderByTime ? [.. queued.OrderBy(Productions.GetStartTime)] : queued;
    }

    public int GetQueuedProductionAmount(List<ProcessId> productions, DateTime atTime) =>
        productions.Count(id => Productions.IsScheduled(id, atTime));

    /// <summary>
    /// Find returns the default id when nothing is running, so the result has to be tested with
    /// IsValid before it is used.
    /// </summary>
    public ProcessId GetRunningProduction(List<ProcessId> allProductions, DateTime atTime) =>
        allProductions.Find(id => Productions.IsRunning(id, atTime));

    public ProcessId GetRunningProduction(EntityId entityId, DateTime atTime) => Productions.GetActiveProductionProcess(entityId, atTime);

    /// <summary>
    /// Needs a running batch: the id is passed on without a test. The same goes for
    /// GetProductionEndTime.
    /// </summary>
    public DateTime GetProductionStartTime(List<ProcessId> allProductions, DateTime atTime) =>
        Productions.GetStartTime(GetRunningProduction(allProductions, atTime));

    public DateTime GetProductionEndTime(EntityId entityId, DateTime atTime) => GetQueueEnd(GetRunningProduction(entityId, atTime));

    /// <summary>
    /// Scheduled batches decide first, then the running one, then the given time. If a batch runs
    /// until 12:05 and another is scheduled from 12:05 to 12:10, the result is 12:10. With only the
    /// running one it is 12:05, and with neither it is executionTime, so a new batch starts at
    /// once.
    /// </summary>
    public DateTime GetProductionQueueEndTime(List<ProcessId> productions, DateTime executionTime)
    {
        var queued = GetQueuedProductions(productions, executionTime, orderByTime: false);
        if (queued.Count > 0)
            return queued.Max(GetQueueEnd);

        var running = GetRunningProduction(productions, executionTime);
        return running.IsValid ? GetQueueEnd(running) : executionTime;
    }

    public ProcessId EnqueueProduction(EntityId entityId, Key itemToProduce)
    {
        Productions.GetUnlockedRecipe(entityId, itemToProduce);
        // Has to be read before the new production is created, because that one would otherwise be
        // among the productions whose end is looked for.
        var start = GetProductionQueueEndTime(Productions.GetAllProductions(entityId), Now);

        var processId = Locator.EntityManager.CreateProduction(entityId, Locator.LocationLogic.GetStageId(entityId));
        Productions.Create(processId, itemToProduce);
        // The start may lie in the future. The process gets it right away, and the batch counts as
        // scheduled until then.
        Productions.Start(processId, start);
        Publish(new ZoneProductionScheduledEvent(entityId, itemToProduce));
        return processId;
    }

    /// <summary>
    /// The check covers the whole order before the first batch is created, so that one that can't
    /// be paid in full isn't queued in part. A count of zero or less does nothing.
    /// </summary>
    public void EnqueueAndPay(EntityId entityId, Key itemToProduce, int count, bool useHardCurrency)
    {
        if (count > 0)
            Productions.EnsureProducible(entityId, itemToProduce, count, useHardCurrency);

        // Each batch is its own production with its own payment: a count of 3 creates three and
        // charges one batch for each. Payment follows creation because it finds the ingredients
        // through the production.
        for (var i = 0; i < count; i++)
            Productions.PayProduction(EnqueueProduction(entityId, itemToProduce), useHardCurrency);
    }

    public void SkipTimer(EntityId entityId)
    {
        var running = GetRunningProduction(entityId, Now);
        if (running.IsInvalid)
            throw Refusal("Nothing in production");

        Productions.SkipTimer(running);
        // Pulls the next batch to the present, and the call below lines up the others behind it.
        // The list is read after the skip, when the former batch is no longer running.
        if (GetQueuedByTime(entityId) is [var next, ..])
            Productions.RescheduleProduction(next, Now);

        RescheduleProductionQueue(entityId);
    }

    /// <summary>
    /// Lays the batches end to end again. If it is 12:00, the running one ends at 12:04 and two of
    /// three minutes each are waiting, they get 12:04 and 12:07. If nothing is running, the first
    /// one starts now.
    /// </summary>
    public void RescheduleProductionQueue(EntityId entityId)
    {
        var running = GetRunningProduction(entityId, Now);
        // Read before anything is moved, because new starts could change which batches count as
        // scheduled and in what order.
        var queued = GetQueuedByTime(entityId);
        var cursor = Now;
        if (running.IsValid)
        {
            // The production keeps its start. Rescheduling it publishes its end with the current boosts.
            Productions.RescheduleProduction(running, Productions.GetStartTime(running));
            // Keeps the cursor from falling behind the present, so no waiting batch is given a
            // start in the past.
            if (GetQueueEnd(running) > cursor)
                cursor = GetQueueEnd(running);
        }

        foreach (var production in queued)
        {
            Productions.RescheduleProduction(production, cursor);
            // The duration is asked for after the move, so one that depends on the start is taken
            // for the new start.
            cursor += Productions.GetProductionDuration(production);
        }
    }

    /// <summary>
    /// Takes the first finished batch in the order in which the location lists them, which isn't
    /// sorted by time here. The index is valid because the helper refuses instead of returning an
    /// empty list.
    /// </summary>
    public void Collect(EntityId entityId) => Collect(entityId, GetCollectableProductions(entityId)[0]);

    public int CollectAll(EntityId entityId)
    {
        var finished = GetCollectableProductions(entityId);
        // Checks every batch before the first is collected, so that a refusal for a later one
        // doesn't come after earlier ones were granted.
        finished.ForEach(Productions.EnsureCollectable);
        return finished.Sum(production => Collect(entityId, production));
    }

    /// <summary>
    /// The order matters: the loot is read before Productions.Collect clears the good, and the
    /// production is removed last because collecting still needs its record. The result is the
    /// amount of the main goods, without additional resources.
    /// </summary>
    public int Collect(EntityId entityId, ProcessId processId)
    {
        var loot = Productions.GetProductionLoot(processId);
        Productions.Collect(processId);
        Productions.RemoveProduction(processId);
        PublishLoot(entityId, loot);
        return loot.Value;
    }

    /// <summary>
    /// The pattern matches only a list with at least one entry, so callers never get an empty one.
    /// </summary>
    private List<ProcessId> GetCollectableProductions(EntityId entityId) =>
        GetFinishedProductions(entityId, Now) is [_, ..] finished
            ? finished
            : throw Refusal(
                $"Cannot collect production, because no productions are ready ({Productions.GetProductionCount(entityId)} queued)");

    private List<ProcessId> GetQueuedByTime(EntityId entityId) =>
        GetQueuedProductions(Productions.GetAllProductions(entityId), Now, orderByTime: true);

    /// <summary>Returns the production's end. In contrast to that of its process, time that was skipped isn't included.</summary>
    private DateTime GetQueueEnd(ProcessId production) =>
        Productions.GetStartTime(production) + Productions.GetProductionDuration(production);
}
