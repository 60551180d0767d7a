namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCollectionConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => CollectionId;

    public ZoneTypeNames.Key CollectionId;
    public ZoneTypeNames.Key[] RequiredResource;
    public ZoneIntData[] Rewards;
}

[JsonRecord]
public struct ZoneFragmentConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => Key;

    public ZoneTypeNames.Key Key;
    public ZoneTypeNames.Key Building;
}
