/*
 * Separates the questions about collecting from the calls that change the world, so readers can
 * depend on IZoneCollectInfo alone.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCollectInfo
{
    bool IsCollectable(EntityId entityId, DateTime executionTime, bool ignoreUnsupportedTypes);
    bool IsCollected(EntityId entityId);
}

public interface IZoneCollectLogic : IZoneCollectInfo
{
    void Collect(EntityId entityId);
    void OnObjectRemoved(EntityId entityId, bool isCollectable);
}
