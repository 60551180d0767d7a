namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneFriendshipConfig
{
    public int MaxLevel;
    public int MaxTitleLevel;
    public int MaxOrder;
    public int DailyOrderLimit;
    public int OrderChance;
    public int EnergyPerFriendshipPoint;
}

[JsonRecord]
public struct ZoneGiftConfig : IComparable<ZoneGiftConfig>, IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => GiftType;

    public ZoneTypeNames.Key GiftType;
    [FilterByArcheType(ZoneArchetype.AdventureNpcType)] public ZoneTypeNames.Key NpcType;
    public int FriendshipPoint;

    public readonly int CompareTo(ZoneGiftConfig other) => FriendshipPoint.CompareTo(other.FriendshipPoint);
}

[JsonRecord]
public struct ZoneNpcConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => NpcType;

    public ZoneTypeNames.Key NpcType;
    public ZoneTypeNames.Key BuildingType;
}

[JsonRecord]
public struct ZoneAdventureNpcConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => NpcType;

    public ZoneTypeNames.Key NpcType;
    public string TreasureChestExtraLootTableId;
    public int Priority;
}
