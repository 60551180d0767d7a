namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneStorageItemConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key StorageBuilding;
}

[JsonRecord]
public struct ZoneStorageItemBatchConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => BatchItemType;

    public ZoneTypeNames.Key BatchItemType;
    public ZoneTypeNames.Key SingleItemType;
    public int BatchMultiplier;
}
