namespace Modules.ZoneSimulation.Logic;

public interface IZoneLootBrellowInfo
{
    /// <summary>Without boosts.</summary>
    List<ZoneIntData> GetTotalLootFor(EntityId entityId);
}

/// <summary>The loot that an object gives piece by piece while energy is invested in it.</summary>
public interface IZoneLootBrellowLogic : IZoneLootBrellowInfo
{
    IZoneCompositeListWriteAccess<ZoneResourcesGrantedState, EntityId, EntityId> Data { get; }
    /// <summary>Refuses unless the object's loot can be granted, and for the last instalment also its random find.</summary>
    void EnsureLootGrantable(EntityId entityId, bool isLastInstalment);

    void CollectLootFor(EntityId entityId, int energy);
    void CollectRemainingLootFor(EntityId entityId);
}
