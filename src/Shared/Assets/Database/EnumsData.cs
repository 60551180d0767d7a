/*
 * Carries tables from name to value in a form that can be serialized, and hands them to the static
 * GameEnum registries. There is one registry per enumeration type, so the data must be loaded into
 * the fields before Initialize is called; until then the tables affect nothing outside this
 * object.
 */
using Generated;

namespace Game.Shared;

/// <summary>The names that the design data gives to the values of its enumerations.</summary>
[Spare]
public class EnumsData
{
    /// <summary>
    /// As in the tables below, the name is the key, so it can occur once per table, while several
    /// names may share a value.
    /// </summary>
    public SerializableDictionary<string, GameEnums> GameEnumsData = new();
    public SerializableDictionary<string, AssetCategory> AssetCategoryData = new();
    public SerializableDictionary<string, AssetType> AssetTypeData = new();
    public SerializableDictionary<string, AssetVariation> AssetVariationData = new();
    public SerializableDictionary<string, AssetVariationGroup> AssetVariationGroupData = new();
    public SerializableDictionary<string, GameDesign> GameDesignData = new();
    public SerializableDictionary<string, ConfiguredAssets> ConfiguredAssetsData = new();
    public SerializableDictionary<string, ZoneArchetype> ZoneArchetypeData = new();
    public SerializableDictionary<string, Key> ZoneKeyData = new();
    public SerializableDictionary<string, ZoneTypeNames.Group> ZoneGroupData = new();
    public ZoneEnumsMapping Mapping = new();

    /// <summary>Makes the whole process read and write these names from now on.</summary>
    public void Initialize()
    {
        // The type argument selects the registry, so a new table needs its own line here to take
        // effect.
        GameEnum<GameEnums>.Initialize(GameEnumsData.Dictionary);
        GameEnum<AssetCategory>.Initialize(AssetCategoryData.Dictionary);
        GameEnum<AssetType>.Initialize(AssetTypeData.Dictionary);
        GameEnum<AssetVariation>.Initialize(AssetVariationData.Dictionary);
        GameEnum<AssetVariationGroup>.Initialize(AssetVariationGroupData.Dictionary);
        GameEnum<GameDesign>.Initialize(GameDesignData.Dictionary);
        GameEnum<ConfiguredAssets>.Initialize(ConfiguredAssetsData.Dictionary);
        GameEnum<ZoneArchetype>.Initialize(ZoneArchetypeData.Dictionary);
        GameEnum<Key>.Initialize(ZoneKeyData.Dictionary);
        GameEnum<ZoneTypeNames.Group>.Initialize(ZoneGroupData.Dictionary);
        // Unlike the tables, the mapping initializes itself, after all the names are registered.
        Mapping.Initialize();
    }
}
