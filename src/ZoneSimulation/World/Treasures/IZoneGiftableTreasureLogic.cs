namespace Modules.ZoneSimulation.Logic;

public interface IZoneGiftableTreasureInfo;

public interface IZoneGiftableTreasureLogic : IZoneGiftableTreasureInfo
{
    /// <summary>The loot is drawn from randomSeed alone; the zone's own stream does not move.</summary>
    void Collect(EntityId entityId, ulong randomSeed);
}
