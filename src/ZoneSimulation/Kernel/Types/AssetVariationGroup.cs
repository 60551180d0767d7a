/*
 * Names the groups into which AssetVariationLookUp sorts asset variations; None stands for no
 * group.
 */
namespace Modules.GameEnums;

public enum AssetVariationGroup
{
    None = 0,
    ComplexityVariation = 861834922,
    ConstructionStep = 1662071263,
    EventVariation = 1252048756,
    LevelVariation = 11153427,
    NpcVariation = 1905991373,
    ThemeVariation = 1662127939,
}
