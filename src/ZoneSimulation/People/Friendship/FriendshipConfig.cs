/*
 * Holds the design's values for friendship, gifts and characters, where each keyed record uses its
 * own type as KeyId for lookups.
 */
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
    /// <summary>
    /// Used as a divisor, where a value below 1 counts as 1.
    /// </summary>
    public int EnergyPerFriendshipPoint;
}

[JsonRecord]
public struct ZoneGiftConfig : IComparable<ZoneGiftConfig>, IZoneKeyConfig
{
    public readonly Key KeyId => GiftType;

    public Key GiftType;
    /// <summary>
    /// None makes the gift generic, so that it suits every character.
    /// </summary>
    [FilterByArcheType(ZoneArchetype.AdventureNpcType)] public Key NpcType;
    public int FriendshipPoint;

    /// <summary>
    /// Sorts by points alone, so different gifts with equal points compare as equal.
    /// </summary>
    public readonly int CompareTo(ZoneGiftConfig other) => FriendshipPoint.CompareTo(other.FriendshipPoint);
}

[JsonRecord]
public struct ZoneNpcConfig : IZoneKeyConfig
{
    public readonly Key KeyId => NpcType;

    public Key NpcType;
    public Key BuildingType;
}

[JsonRecord]
public struct ZoneAdventureNpcConfig : IZoneKeyConfig
{
    public readonly Key KeyId => NpcType;

    public Key NpcType;
    public string TreasureChestExtraLootTableId;
    public int Priority;
}
