/*
 * Defines the settings for merge boards, their items, combinations and bubbles as plain data
 * records. Records with a KeyId derive it from their own type or item field, so the key can't
 * differ from the data.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMergeTwoBoardConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public EntityId StageId;
    public int Width;
    public int Height;
    public List<ZoneMergeTwoInitialCellConfig> InitialItems;
    public Key InitialTaskCollection;
    public ZoneMergeTwoInventoryConfig Inventory;
    public int ItemBubbleAutoPopTimeSeconds;
}

/// <summary>
/// An entry holds no coordinates, so only its place in InitialItems tells it apart from an equal
/// one; keep the order when editing.
/// </summary>
[JsonRecord]
public struct ZoneMergeTwoInitialCellConfig
{
    public Key Item;
    public bool IsHidden;
    public bool IsCovered;
    public int UnlockLevel;
}

[JsonRecord]
public struct ZoneMergeTwoInventoryConfig
{
    public int InitialInventorySize;
    public int MaxInventorySize;
    public int InventorySlotBasePrice;
    public float InventorySlotPriceMultiplier;
    public int InventorySlotMaxPrice;
}

[JsonRecord]
public struct ZoneMergeTwoBoardItemConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public bool PlaceholderBool;
}

[JsonRecord]
public struct ZoneMergeTwoCollectableConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<ZoneIntData> CollectableEntries;
    public bool ShouldShowCollectionParticles;
}

[JsonRecord]
public struct ZoneMergeTwoCombinationConfig : IZoneKeyConfig, IConfigSecondaryKey<ZoneMergeTwoCombinationConfig>
{
    /// <summary>
    /// Only the first item forms the key, so A with B and A with D share the key A.
    /// </summary>
    public readonly Key KeyId => Item;

    public Key Item;
    public Key CombineItem;
    public Key Result;
    [FilterByArcheType(ZoneArchetype.WeightedLootTable)] public Key SpawnExtraLootTable;

    /// <summary>
    /// Tells apart records with the same KeyId. The extra loot table isn't compared, so two records
    /// that differ only there count as the same combination.
    /// </summary>
    public readonly bool DoSecondaryKeysMatch(ZoneMergeTwoCombinationConfig other) =>
        CombineItem == other.CombineItem && Result == other.Result;
}

[JsonRecord]
public struct ZoneMergeTwoItemBubbleConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public int BubblePopCost;
    public Key BubbleAutoPopReward;

    /// <summary>The chance in percent.</summary>
    public int BubbleSpawnChance;
}
