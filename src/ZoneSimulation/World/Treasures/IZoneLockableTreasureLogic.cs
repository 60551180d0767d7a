namespace Modules.ZoneSimulation.Logic;

public interface IZoneLockableTreasureInfo
{
    bool IsUnlockable(EntityId entityId);
    bool IsUnlocked(EntityId entityId);
    List<ZoneIntData> GetRequiredKeys(EntityId entityId);
    IEnumerable<EntityId> GetAllUnlockableTreasures(EntityId stageId);
}

public interface IZoneLockableTreasureLogic : IZoneLockableTreasureInfo
{
    /// <summary>The loot is drawn from randomSeed alone; the zone's own stream does not move.</summary>
    void Collect(EntityId entityId, ulong randomSeed, bool useHardCurrency);
}
