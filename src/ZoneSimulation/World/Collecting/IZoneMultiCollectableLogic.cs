namespace Modules.ZoneSimulation.Logic;

public interface IZoneMultiCollectableInfo
{
    IZoneListReadAccess<ZoneMultiCollectableState, EntityId> Data { get; }

    /// <summary>Zero or negative for a type without a limit.</summary>
    int GetRemainingCollectionCycles(EntityId entityId);
}

public interface IZoneMultiCollectableLogic : IZoneMultiCollectableInfo
{
    new IZoneCompositeListWriteAccess<ZoneMultiCollectableState, EntityId, EntityId> Data { get; }
    void Collect(EntityId entityId);
}
