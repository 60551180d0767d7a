/*
 * Numbers the documents of the design data, so that code can name one by a constant. The numbers
 * leave gaps and don't follow the order of the list. None is 0, which is also what an unset field
 * holds.
 */
namespace Generated;

/// <summary>The documents of the design data.</summary>
public enum GameDesign
{
    None = 0,
    GENERATED_ZoneEnum_AssetCategory = 1352735515,
    GENERATED_ZoneEnum_AssetType = 1352742087,
    GENERATED_ZoneEnum_AssetVariation = 1352747143,
    GENERATED_ZoneEnum_AssetVariationGroup = 1352757023,
    GENERATED_ZoneEnum_GameDesign = 1352805120,
    GENERATED_ZoneEnum_GameEnums = 1352810263,
    GENERATED_ZoneEnum_ConfiguredAssets = 1352815633,
    GENERATED_ZoneEnum_ZoneArchetype = 1352821088,
    GENERATED_ZoneEnum_ZoneGroup = 1352828476,
    GENERATED_ZoneEnum_ZoneKey = 1352835660,
    GENERATED_ZoneEnumsMapping = 401755452,
    GENERATED_ZoneGameIdMeta = 1677791158,
    GENERATED_ZonePlayerConfig = 2085394998,
    GENERATED_ZonePlayerState = 2085403664,
    GENERATED_ZoneGuildConfig = 325299794,
}
