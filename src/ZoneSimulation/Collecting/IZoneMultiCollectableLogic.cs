namespace Modules.ZoneSimulation.Logic;

public interface IZoneMultiCollectableInfo
{
    /// <summary>Zero or negative for a type without a limit.</summary>
    int GetRemainingCollectionCycles(EntityId entityId);
}

public interface IZoneMultiCollectableLogic : IZoneMultiCollectableInfo
{
    void Collect(EntityId entityId);
}
