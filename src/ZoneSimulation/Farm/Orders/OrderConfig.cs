/*
 * Holds the order board's settings: what unlocks it, how long a cooldown lasts and which orders it
 * may show. The scripted orders in `TutorialOrders` are tried before the lists in `OrdersByLevel`.
 * Further records hold numbers for recipes and preference points.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneOrderBoardConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingKey;

    public Key BuildingKey;
    /// <summary>
    /// `Key.None` means that the board needs no unlock.
    /// </summary>
    [FilterByArcheType(ZoneArchetype.FeatureType)] public Key FeatureUnlockKey;
    public int CooldownSeconds;
    public int MaxToolOrders;
    public List<ZoneOrderConfigData> TutorialOrders;
    /// <summary>
    /// Position 0 belongs to level 1; levels beyond the end use the last list.
    /// </summary>
    public List<ZoneOrderBoardLevelConfig> OrdersByLevel;
}

[JsonRecord]
public struct ZoneOrderBoardLevelConfig : IEntitySubConfigProvider
{
    public List<ZoneOrderConfigData> Orders;
}

[JsonRecord]
public struct ZoneRecipeOrderConfig : IZoneKeyConfig
{
    public readonly Key KeyId => RecipeType;

    public Key RecipeType;
    public int TotalItemWeight;
    public bool BuildingDependency;
    public int ManualBlockLevelStart;
    public int ManualBlockLevelEnd;
    public int OrderFrequency;
}

[JsonRecord]
public struct ZoneOrderPreferencePointsConfig
{
    public int LowerThreshold;
    public int BasePoints;
    public int InventoryAwarenessEasy;
    public int InventoryAwarenessMedium;
    public int InventoryAwarenessHeavy;
    public int NewUnlockAffinityTrue;
    public int FillUpStorageTrue;
    public int ActiveOrderHasGood;
    public int DeletedOrderHadGood;
}
