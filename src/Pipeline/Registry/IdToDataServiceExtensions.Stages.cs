/*
 * Leads from a stage's id to the assets kept for that stage, and loads, writes or deletes them.
 * The id is first resolved to the stage's meta data, and a function then turns either the path of
 * that meta data or the stage's name into the path of the wanted asset. Embedded configs are
 * stored inside wrapper assets, whose type comes from TypeConversions.ConfigToWrapper and whose
 * path comes from PathOf. Challenge data carries its own stage, so writing and deleting it need no
 * id.
 */
namespace Pallmere.Pipeline;

/// <summary>Finds the assets in the folder of a stage's meta data.</summary>
public static partial class IdToDataServiceExtensions
{
    /// <summary>
    /// An unknown id is logged and gives null, but an id that belongs to another type of asset
    /// fails in the cast.
    /// </summary>
    public static StageMetaData? GetStageMetaData(this IIdToDataService references, EntityId stageId)
    {
        var asset = (StageMetaData?)references.Find(stageId.Key);
        if (asset is null)
            Log.Error($"Could not find StageMetaData for id {stageId.Key}");
        return asset;
    }

    /// <summary>
    /// Tests the type instead of casting, so neither an unknown id nor another type of asset logs
    /// or throws.
    /// </summary>
    public static bool HasStageMetaData(this IIdToDataService references, EntityId stageId) =>
        references.Find(stageId.Key) is StageMetaData;

    /// <param name="nameFunc">Converts the path of the stage's meta data to that of the asset.</param>
    public static string GetStageAssetPath(this IIdToDataService references, EntityId stageId, Func<string, string> nameFunc) =>
        nameFunc(RuntimeEditorCode.GetAssetPath(references.RequireStage(stageId)));

    public static ConfiguredAsset? GetStageAsset(
        this IIdToDataService references, EntityId stageId, Type type, Func<string, string> nameFunc) =>
        RuntimeEditorCode.LoadAssetAtPath(references.GetStageAssetPath(stageId, nameFunc), type);

    /// <param name="nameFunc">Converts the stage's name to the path of the asset.</param>
    public static T? GetStageAsset<T>(this IIdToDataService references, EntityId stageId, Func<string, string> nameFunc)
        where T : ConfiguredAsset =>
        RuntimeEditorCode.LoadAssetAtPath<T>(nameFunc(references.RequireStage(stageId).GetStageName()));

    /// <summary>
    /// A missing stage already throws in GetStageAsset. The exception here is for a stage that
    /// exists but whose data can't be loaded, so callers such as GetZoneType needn't check for
    /// null.
    /// </summary>
    public static DavoStageData GetStageData(this IIdToDataService references, EntityId stageId) =>
        references.GetStageAsset<DavoStageData>(stageId, SharedDataPath.GetDavoStageDataFilePath)
        ?? throw new InvalidOperationException($"The stage {references.RequireStage(stageId).Name} has no stage data.");

    public static StageChallengeData? GetStageChallengeData(this IIdToDataService references, EntityId stageId) =>
        references.GetStageAsset<StageChallengeData>(stageId, SharedDataPath.GetStageChallengesDataFilePath);

    public static void SetStageChallengeData(this IIdToDataService references, StageChallengeData data) =>
        RuntimeEditorCode.CreateOrReplaceAsset(data, SharedDataPath.GetStageChallengesDataFilePath(data.Stage.GetStageName()));

    public static void DeleteStageChallengeData(this IIdToDataService references, StageChallengeData data) =>
        RuntimeEditorCode.DeleteAsset(SharedDataPath.GetStageChallengesDataFilePath(data.Stage.GetStageName()));

    /// <summary>
    /// Loads the asset as the wrapper type, since that is what the file holds. The result is null
    /// if there is no such asset, while a config type without an entry in ConfigToWrapper throws.
    /// </summary>
    public static IDataWrapper<TConfig>? GetStageDataWrapper<TConfig>(this IIdToDataService references, EntityId stageId) =>
        (IDataWrapper<TConfig>?)references.GetStageAsset(stageId, TypeConversions.ConfigToWrapper[typeof(TConfig)], PathOf<TConfig>());

    /// <summary>
    /// Without a wrapper the result is the default of TConfig, which is null for a class but a
    /// zeroed value for a struct.
    /// </summary>
    public static TConfig? GetStageEmbeddedData<TConfig>(this IIdToDataService references, EntityId stageId) =>
        references.GetStageDataWrapper<TConfig>(stageId) is { } wrapper ? wrapper.ToConfig() : default;

    /// <summary>
    /// Changes an existing wrapper in place and marks it dirty so that the change gets saved.
    /// Otherwise a new asset is created at the path where the lookup searched, as both use PathOf.
    /// </summary>
    public static void SetStageEmbeddedData<TConfig>(this IIdToDataService references, TConfig config, EntityId stageId)
    {
        if (references.GetStageDataWrapper<TConfig>(stageId) is { } wrapper)
        {
            wrapper.SetValue(config, references);
            RuntimeEditorCode.SetAssetDirty((ConfiguredAsset)wrapper);
        }
        else
        {
            references.CreateStageEmbeddedData(config, stageId);
        }
    }

    public static void CreateStageEmbeddedData<TConfig>(this IIdToDataService references, TConfig config, EntityId stageId)
    {
        var type = TypeConversions.ConfigToWrapper[typeof(TConfig)];
        // Found before the instance is created, so a config that isn't kept for each stage throws
        // before anything is made.
        var pathOf = PathOf<TConfig>();
        if (Activator.CreateInstance(type) is ConfiguredAsset asset and IDataWrapper<TConfig> wrapper)
        {
            // The value is set before the asset is written, so the new file already contains the
            // config.
            wrapper.SetValue(config, references);
            RuntimeEditorCode.CreateOrReplaceAsset(asset, references.GetStageAssetPath(stageId, pathOf));
        }
        else
        {
            Log.Error($"Could not create asset for {typeof(TConfig).Name} - "
                + $"Wrapper is not a IDataWrapper<TConfig> or ConfiguredAsset, but {type.Name}");
        }
    }

    /// <summary>
    /// Builds the path function from the suffix in the config's attribute. A config type without
    /// the attribute throws.
    /// </summary>
    private static Func<string, string> PathOf<TConfig>() => StageMetaData.GetAssetPathWithSuffix(
        typeof(TConfig).GetCustomAttribute<StandaloneConfigAttribute>() is { nameSuffix: not "" and var suffix }
            ? suffix
            : throw new InvalidOperationException($"{typeof(TConfig).Name} is not kept for each stage."));

    /// <summary>
    /// For callers that can't go on without the stage. An unknown id is both logged, by
    /// GetStageMetaData, and thrown.
    /// </summary>
    private static StageMetaData RequireStage(this IIdToDataService references, EntityId stageId) =>
        references.GetStageMetaData(stageId) ?? throw new InvalidOperationException($"There is no stage with the id {stageId.Key}.");
}
