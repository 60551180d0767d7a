/*
 * Configures the building that holds each good, and the single goods that a batch stands for.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneStorageItemConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public Key StorageBuilding;
}

[JsonRecord]
public struct ZoneStorageItemBatchConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BatchItemType;

    public Key BatchItemType;
    public Key SingleItemType;
    /// <summary>
    /// With a multiplier of 10, adding 3 batches stores 30 single goods.
    /// </summary>
    public int BatchMultiplier;
}
