namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneUpgradeCostConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => EntityType;

    public ZoneTypeNames.Key EntityType;
    public List<ZoneIntData> UpgradeCosts;
}

[JsonRecord]
public struct ZoneConvertZoneTypeConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => BuildingType;

    public ZoneTypeNames.Key BuildingType;
    public ZoneTypeNames.Key UpgradeTo;
}

[JsonRecord]
public struct ZoneConstructionLevelsWithStepsConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public List<ZoneConstructionStepsPerLevelConfig> Levels;
    public EntityId ExplorationStageId;
    public EntityId ExplorationStageRequiredQuest;
    public ZoneTypeNames.Key Npc;
}

[JsonRecord]
public struct ZoneConstructionStepsPerLevelConfig
{
    public List<ZoneConstructionStepPerLevelConfig> Steps;
    [FilterByArcheType(ZoneArchetype.DialogType)] public ZoneTypeNames.Key AfterUpgradeDialogType;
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
    public readonly ZoneTypeNames.Key KeyId => MainBuilding;

    public ZoneTypeNames.Key MainBuilding;
    public ZoneTypeNames.Key LocalBranchBuilding;
    public bool IsPremiumVariant;
}
