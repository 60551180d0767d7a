/*
 * Defines the config records for random loot: weighted tables, their entries, and how often a type
 * rolls.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneLootGlobalConfig
{
    public int ResourceFactorsAmount;
}

[JsonRecord]
[ListConfig]
public struct ZoneWeightTableConfig
{
    public string TableId;
    public List<ZoneWeightTableItemConfig> ItemsConfig;
    public bool RemoveLockedItems;
}

[JsonRecord]
public struct ZoneWeightTableItemConfig
{
    public string Item;
    public int Weight;
    public Key Key;
    public string NestedTableId;
    public int Amount;
    public bool PickUniqueFromNestedTable;
}

[JsonRecord]
public struct ZoneRandomRewardRollCountConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    /// <summary>
    /// Required for a type whose loot config names an existing table; rolling throws without it.
    /// </summary>
    public int RewardRollCount;
    /// <summary>
    /// Has no effect on packs with a pity type, whose cards are rolled one by one.
    /// </summary>
    public bool PickUniqueFromLootTable;
}

[JsonRecord]
public struct ZoneWeightedReward
{
    public ZoneIntData Value;
    public int Weight;
}
