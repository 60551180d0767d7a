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
    /// <summary>Opens a treasure. Its loot depends only on randomSeed; the zone's own random numbers aren't used.</summary>
    void Collect(EntityId entityId, ulong randomSeed, bool useHardCurrency);
}
