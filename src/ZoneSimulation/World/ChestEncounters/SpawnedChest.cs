/*
 * A standing chest, with its place and its contents stored as indexes into the config lists.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public class SpawnedChest
{
    public int SpawnPoint;
    public int RewardGroup;
    public ChestRarity Rarity;
}
