/*
 * Design tables looked up by table id or player level, plus one plain list.
 */
namespace Modules.ZoneSimulation;

public interface IListConfigDesignAccess
{
    IZoneListReadAccess<ZoneWeightTableConfig, string> WeightTables { get; }
    IZoneListReadAccess<ZonePlayerLevelConfig, int> PlayerLevels { get; }
    IReadOnlyList<ZoneSkipTimeConfig> SkipTime { get; }
}
