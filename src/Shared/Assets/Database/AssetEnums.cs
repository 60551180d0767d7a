/*
 * Defines the numbers by which assets are filed and found. A category and a value such as a
 * ConfiguredAssets member are cast to int and become the filters of a database entry, and
 * AssetList also writes them into the asset's GUID. Changing a value therefore changes both the
 * GUID and the lookup, while the order of the members doesn't matter.
 */
namespace Game.Shared;

/// <summary>The kinds of assets.</summary>
public enum AssetType
{
    None = 0,
    /// <summary>
    /// The fallback for types that AssetList doesn't recognise; such an asset gets a plain
    /// AssetReference.
    /// </summary>
    BinaryAsset = -1784982278,
    Material = -1884939756,
    Prefab = -2069929000,
    Scene = -2031604753,
    ConfiguredAsset = -1974584205,
    Shader = -1848891521,
    Sprite = -1949608782,
    TextAsset = -1820569083,
    Texture = -1919947841,
}

/// <summary>The purpose of an asset. Together with a design key it identifies one asset.</summary>
public enum AssetCategory
{
    /// <summary>
    /// Also the result of decoding an entry without filters, since a missing filter reads as 0.
    /// </summary>
    None = 0,
    CharacterFaceConfig = 1695307910,
    CharacterHairColorConfig = 1695250525,
    CharacterHairStyleConfigFemale = 1695293150,
    CharacterHairStyleConfigMale = 891934065,
    CharacterOutfitConfigFemale = 1695222402,
    CharacterOutfitConfigMale = 889793773,
    CharacterSkinToneConfig = 1695323166,
    CinematicViewType = 1887730537,
    CropSettings = -144550275,
    GameDesignData = 1374303491,
    Icon = -114933935,
    ProgressBar = 2142575378,
    ResourceFactoryItemSetting = 1120100706,
    RiftBalancingGeneration = 1548729737,
    RiftBaseShapeGeneration = 752292197,
    RiftEnvironmentGeneration = 752268428,
    RiftStageWorldObjectGeneration = 752159883,
    RiftUnveilGeneration = 752252430,
    /// <summary>
    /// Paired with a ConfiguredAssets value as the second filter, not with a zone key.
    /// </summary>
    SingletonConfiguredAssets = -213077188,
    StageConfig = 2085364268,
    StagePrefabsConfig = 1526893618,
    StageScenesConfig = 1694614629,
    StageState = 2085368808,
    StateChartPrefab = -282739574,
    TextureGenerationConfig = 1903735452,
    Ui3dPrefab = 858607187,
    WeatherSetting = 1141251368,
    WorldObjectPrefab = -202632150,
    UiDecorationPrefab = 1133187307,
}

/// <summary>Configured assets that exist only once.</summary>
public enum ConfiguredAssets
{
    /// <summary>
    /// The other names here matter as much as the values, because the database parses the name of a
    /// requested type into this enumeration.
    /// </summary>
    None = 0,
    BaseStateChartDependencies = 1209352672,
    CheatParametersDialog = 1810549335,
    CompositionRootState = -658085117,
    /// <summary>
    /// Found for a type named ViewGameDesignDataContainer, because the database tries the name with
    /// this prefix second.
    /// </summary>
    GENERATED_ViewGameDesignDataContainer = 1620873330,
    GameStateCheatMenu = -1136666524,
    RootState = -720554643,
    SettingsLoginSignUpPopUp = 1609513032,
}

/// <summary>The enumerations whose names come with the design data.</summary>
public enum GameEnums
{
    None = 0,
    AssetCategory = -379409395,
    AssetType = -110502058,
    AssetVariation = -225167409,
    AssetVariationGroup = 1662000129,
    GameDesign = 1374385582,
    ConfiguredAssets = -1049611375,
    ZoneArchetype = -1055529104,
    ZoneGroup = -1971000063,
    ZoneKey = -1971009896,
    StageMetaData = -1971009895,
}
