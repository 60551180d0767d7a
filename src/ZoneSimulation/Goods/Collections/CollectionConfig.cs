/*
 * Describes a collection by the resources that it requires and its rewards, and links a fragment
 * key to a building.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCollectionConfig : IZoneKeyConfig
{
    public readonly Key KeyId => CollectionId;

    public Key CollectionId;
    public Key[] RequiredResource;
    public ZoneIntData[] Rewards;
}

[JsonRecord]
public struct ZoneFragmentConfig : IZoneKeyConfig
{
    public readonly Key KeyId => Key;

    public Key Key;
    public Key Building;
}
