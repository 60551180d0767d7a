/*
 * Describes what buildings cost, what they turn into and how landmarks are mended, as records
 * found by the type that KeyId returns. A landmark's record nests levels, then steps, then the
 * rewards and materials of each step.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneUpgradeCostConfig : IZoneKeyConfig
{
    public readonly Key KeyId => EntityType;

    public Key EntityType;
    public List<ZoneIntData> UpgradeCosts;
}

[JsonRecord]
public struct ZoneConvertZoneTypeConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingType;

    public Key BuildingType;
    public Key UpgradeTo;
}

[JsonRecord]
public struct ZoneConstructionLevelsWithStepsConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    /// <summary>
    /// The index is the landmark's current level, so entry 0 holds the unlock as its first step.
    /// </summary>
    public List<ZoneConstructionStepsPerLevelConfig> Levels;
    public EntityId ExplorationStageId;
    public EntityId ExplorationStageRequiredQuest;
    public Key Npc;
}

[JsonRecord]
public struct ZoneConstructionStepsPerLevelConfig
{
    public List<ZoneConstructionStepPerLevelConfig> Steps;
    [FilterByArcheType(ZoneArchetype.DialogType)] public Key AfterUpgradeDialogType;
}

[JsonRecord]
public struct ZoneConstructionStepPerLevelConfig
{
    public List<ZoneIntData> Rewards;
    public List<ZoneIntData> RequiredMaterials;
}

[JsonRecord]
public struct ZoneLocalBranchConfig : IZoneKeyConfig
{
    public readonly Key KeyId => MainBuilding;

    public Key MainBuilding;
    public Key LocalBranchBuilding;
    /// <summary>
    /// Premium pairs don't affect the menu's visibility rules or the shared counts.
    /// </summary>
    public bool IsPremiumVariant;
}
