/*
 * Lists the items, buildings and other types that a level brings.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneLevelUpRewardsInfo
{
    public List<ZoneIntData> ItemRewards;
    public List<ZoneIntData> UnlockedBuildings;
    public Key[] UnlockedRecipes;
}
