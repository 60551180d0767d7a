namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneConstructionConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public bool ShowInLevelUpScreen;
    public bool ShowInBuildMenuScreen;
    public int BuildMenuOrderIndex;
    public bool CannotBeBought;
}

[JsonRecord]
public struct ZoneConstructionStepsConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public List<ZoneConstructionStepConfig> Steps;
    public ZoneTypeNames.Key OverrideTaskType;
}

[JsonRecord]
public struct ZoneConstructionStepConfig
{
    public ZoneIntData Reward;
    public List<ZoneIntData> RequiredMaterials;
    public List<ZoneLevelBasedIntData> RequiredLevelBasedMaterials;
    public bool PlayerCanUseDynamite;
    public bool ShowResourceInfoPanel;
}
