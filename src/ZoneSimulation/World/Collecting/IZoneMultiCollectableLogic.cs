namespace Modules.ZoneSimulation.Logic;

public interface IZoneMultiCollectableInfo
{
    IZoneListReadAccess<ZoneMultiCollectableState, EntityId> Data { get; }

    /// <summary>Returns how often the object can still be collected. It is zero or negative for a type without a limit.</summary>
    int GetRemainingCollectionCycles(EntityId entityId);
}

public interface IZoneMultiCollectableLogic : IZoneMultiCollectableInfo
{
    new IZoneCompositeListWriteAccess<ZoneMultiCollectableState, EntityId, EntityId> Data { get; }
    void Collect(EntityId entityId);
}
