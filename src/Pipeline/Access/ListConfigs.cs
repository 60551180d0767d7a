/*
 * Opens the tables for records that are kept as lists in one asset. Each call builds a new table
 * with its own cache by key, so share one instance where reads must see earlier writes. Both
 * selectors must give the same key, because Set searches the wrappers with the key of the record.
 */
namespace Pallmere.Pipeline;

/// <summary>The three lists and their keys.</summary>
public static class ListConfigs
{
    public static IZoneListWriteAccess<ZonePlayerLevelConfig, int> OpenPlayerLevels() =>
        new ListConfigWriteAccess<ZonePlayerLevelConfigListWrapper, ZonePlayerLevelConfigWrapper, ZonePlayerLevelConfig, int>(
            x => x.PlayerLevel, x => x.PlayerLevel);

    public static IZoneListWriteAccess<ZoneSkipTimeConfig, int> OpenSkipTimes() =>
        new ListConfigWriteAccess<ZoneSkipTimeConfigListWrapper, ZoneSkipTimeConfigWrapper, ZoneSkipTimeConfig, int>(
            x => x.TimeInSec, x => x.TimeInSec);

    public static IZoneListWriteAccess<ZoneWeightTableConfig, string> OpenWeightTables() =>
        new ListConfigWriteAccess<ZoneWeightTableConfigListWrapper, ZoneWeightTableConfigWrapper, ZoneWeightTableConfig, string>(
            x => x.TableId, x => x.TableId);
}
