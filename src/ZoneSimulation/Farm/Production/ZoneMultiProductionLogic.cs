/*
 * Answers whether a building's production is ready and grants its loot. The class stores nothing
 * itself: the timer belongs to the process logic and the level to the upgrade logic.
 * StartProductionProcess begins a timer of the configured length, and Collect requires that timer
 * to be finished and the level to be above 0.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The production cycle of a building that yields one more entry of its loot with each level. The building's own logic starts the next
/// cycle.
/// </summary>
public sealed class ZoneMultiProductionLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneMultiProductionLogic
{
    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    /// <summary>
    /// The level is tested first, so a building at level 0 is answered without looking up its
    /// process.
    /// </summary>
    public bool IsReadyToCollect(EntityId entity, DateTime executionTime) =>
        CanProduceItems(entity) && IsProcessFinished(entity, executionTime);

    public ZoneMultiProductionConfig GetProductionConfig(EntityId entityId) => GetProductionConfig(TypeOf(entityId));

    /// <summary>
    /// A type without its own entry uses that of the type it is linked to by conversion; if that
    /// has none either, the second lookup decides the outcome.
    /// </summary>
    public ZoneMultiProductionConfig GetProductionConfig(Key zoneType) =>
        Design.MultiProductions.TryGet(zoneType) ?? Design.MultiProductions.Get(Locator.ConvertZoneTypeLogic.GetConvertType(zoneType));

    public TimeSpan GetTimeUntilProductionFinished(EntityId entity, DateTime baseTime)
    {
        Processes.TryGetProcessId(entity, out var process);
        return Processes.GetTimeUntilProcessFinished(process, baseTime);
    }

    public bool HasProcessData(EntityId entityId) => Processes.TryGetProcessId(entityId, out _);

    public void StartProductionProcess(EntityId entityId) =>
        Processes.Start(entityId, Now, TimeSpan.FromSeconds(GetProductionConfig(entityId).ProductionTimeInSeconds));

    public void Collect(EntityId entityId)
    {
        if (!IsProcessFinished(entityId, Now))
        {
            throw Refusal(
                $"Entity with ID: {entityId} cannot be collected because the process with ID {Processes.GetProcessId(entityId)} "
                + "is not finished yet.");
        }

        if (!CanProduceItems(entityId))
            throw Refusal($"Cannot collect building '{entityId}' with level 0");

        // At level 2 with three loot entries, the first two are granted; a level beyond the list
        // grants all three.
        GrantLoot(entityId, GetProductionConfig(entityId).GetFirstLoot(Locator.UpgradeLevelLogic.GetCurrentUpgradeLevel(entityId)));
    }

    private bool IsProcessFinished(EntityId entityId, DateTime executionTime) =>
        Processes.IsFinished(Processes.GetProcessId(entityId), executionTime);

    private bool CanProduceItems(EntityId entityId) => Locator.UpgradeLevelLogic.GetCurrentUpgradeLevel(entityId) > 0;
}
