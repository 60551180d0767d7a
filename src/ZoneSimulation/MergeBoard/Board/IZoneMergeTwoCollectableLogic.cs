/*
 * Separates the question whether a board item can be collected from the command that collects it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoCollectableInfo
{
    bool CanCollect(Key boardZoneType, EntityId boardItemEntityId);
}

public interface IZoneMergeTwoCollectableLogic : IZoneMergeTwoCollectableInfo
{
    void Collect(Key boardZoneType, EntityId boardItemEntityId);
}
