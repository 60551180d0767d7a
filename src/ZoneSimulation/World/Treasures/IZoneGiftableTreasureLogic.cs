namespace Modules.ZoneSimulation.Logic;

public interface IZoneGiftableTreasureInfo;

public interface IZoneGiftableTreasureLogic : IZoneGiftableTreasureInfo
{
    /// <summary>Opens a treasure. Its loot depends only on randomSeed; the zone's own random numbers aren't used.</summary>
    void Collect(EntityId entityId, ulong randomSeed);
}
