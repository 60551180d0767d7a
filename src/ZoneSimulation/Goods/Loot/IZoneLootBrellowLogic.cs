namespace Modules.ZoneSimulation.Logic;

public interface IZoneLootBrellowInfo
{
    /// <summary>The whole loot without boosts.</summary>
    List<ZoneIntData> GetTotalLootFor(EntityId entityId);
}

/// <summary>The loot that an object gives little by little while energy is invested in it.</summary>
public interface IZoneLootBrellowLogic : IZoneLootBrellowInfo
{
    IZoneCompositeListWriteAccess<ZoneResourcesGrantedState, EntityId, EntityId> Data { get; }
    /// <summary>Refuses unless the object's loot can be granted. For the last instalment, its random find is checked too.</summary>
    void EnsureLootGrantable(EntityId entityId, bool isLastInstalment);

    void CollectLootFor(EntityId entityId, int energy);
    void CollectRemainingLootFor(EntityId entityId);
}
