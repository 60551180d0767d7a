/*
 * Links a type of lockable treasure to the keys that opening it costs.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneLockableTreasureConfig : IZoneKeyConfig
{
    public readonly Key KeyId => TreasureType;

    public Key TreasureType;
    public List<ZoneIntData> RequiredKeys;
}
