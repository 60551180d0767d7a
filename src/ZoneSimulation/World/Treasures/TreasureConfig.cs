namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneLockableTreasureConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => TreasureType;

    public ZoneTypeNames.Key TreasureType;
    public List<ZoneIntData> RequiredKeys;
}
