/*
 * Stored progress of the chest encounters: the standing chests and the times and count that decide
 * the next spawn.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneChestEncounterState
{
    public DateTime LastSpawnedNormalChest;
    public DateTime LastSpawnedEpicChest;
    public List<SpawnedChest> SpawnedChests;
    public int AmountOfNormalChestsSpawnedInARow;
    public DateTime LastReceivedKeyFromFinalBoatTask;
}

public enum ChestRarity
{
    Normal = 0,
    Epic = 1,
}
