/*
 * Separates the queries about an entity's production from starting and collecting it. The
 * configuration can be read by entity, or by type when no entity exists yet.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMultiProductionInfo
{
    bool IsReadyToCollect(EntityId entity, DateTime executionTime);
    ZoneMultiProductionConfig GetProductionConfig(EntityId entityId);
    TimeSpan GetTimeUntilProductionFinished(EntityId entity, DateTime baseTime);
    bool HasProcessData(EntityId entityId);
    ZoneMultiProductionConfig GetProductionConfig(Key zoneType);
}

public interface IZoneMultiProductionLogic : IZoneMultiProductionInfo
{
    void Collect(EntityId entityId);
    void StartProductionProcess(EntityId entityId);
}
