/*
 * Describes how buildings appear in menus and which materials and reward each construction step
 * has, found by building type.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneConstructionConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public bool ShowInLevelUpScreen;
    public bool ShowInBuildMenuScreen;
    /// <summary>
    /// Lower numbers come first in the menu's list.
    /// </summary>
    public int BuildMenuOrderIndex;
    /// <summary>
    /// Such a type shows in the build menu only while the inventory holds one.
    /// </summary>
    public bool CannotBeBought;
}

[JsonRecord]
public struct ZoneConstructionStepsConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<ZoneConstructionStepConfig> Steps;
    public Key OverrideTaskType;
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
