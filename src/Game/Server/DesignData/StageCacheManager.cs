/*
 * Keeps downloaded stages as one archive per stage, next to a file that lists their hashes. An
 * update sends the known hashes to the server and merges the answer into a folder that starts as a
 * copy of the cache. The hash list in memory then decides for each load whether the stage comes
 * from its archive or from the built-in assets, unless the authored design is used directly. It
 * must therefore match the archives on disk, which Check verifies.
 */
using System.Globalization;
using System.IO.Compression;
using Pallmere.Pipeline;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>
/// Downloads the layout and the initial state of each stage. The server only sends the stages that have changed, each as a separate
/// archive.
/// </summary>
public sealed class StageCacheManager(string cachePath, INetworkService network, IMessageHubService hub, IAssetService assets)
    : GameDesignCacheManager(cachePath, hub)
{
    private const string StageHashesJson = "stageHashes.json";
    private const string Configs = "StageConfigs";
    private const string States = "StageStates";

    /// <summary>
    /// The hash list of the cache, held in memory so that IsStageCached needs no file access. Null
    /// means that no stage counts as downloaded.
    /// </summary>
    private GetStageDataRequest? _downloadedHashes;

    protected override string Marker => StageHashesJson;

    /// <summary>Combines the hashes of both sources. If both contain a stage, the new source is used.</summary>
    public static GetStageDataRequest CombineHashes(GetStageDataRequest? newSource, GetStageDataRequest? oldSource)
    {
        var newer = newSource?.StageDataHashes ?? throw new InvalidDataException("CombineHashes: newSource has wrong value");
        var older = oldSource?.StageDataHashes ?? throw new InvalidDataException("CombineHashes: oldSource has wrong value");
        return new GetStageDataRequest { StageDataHashes = newer.UnionBy(older, stage => stage.Key).ToDictionary() };
    }

    public void UpdateStageGameDesignData(IStateChartDoActivity activity)
    {
        // Has to come before the hashes are read, because the server leaves out stages whose
        // hashes it is told are current, and a damaged one would not be sent again.
        DiscardIfDamaged();
        network.GetIndividualStagesData(GetCurrentStageHashes(), (zip, response) => TakeAnswer(response, "Stages", activity, folder =>
        {
            var known = LoadDownloadedHashes(Cache);
            // The answer only contains changed stages, so the archives of the others have to be
            // carried over from the cache.
            if (known != null)
                Cache.CopyTo(folder);
            folder.Extract(zip);
            // The extracted hash list has replaced the copied one and only covers this answer.
            // Without the merge, the archives carried over would no longer be listed and
            // IsStageCached would deny them.
            if (known != null)
                folder.Write(StageHashesJson, SerializeObject(CombineHashes(LoadDownloadedHashes(folder), known)));
        }));
    }

    public bool IsStageCached(EntityId stageId) =>
        _downloadedHashes?.StageDataHashes.ContainsKey(stageId.Key.ToString(CultureInfo.InvariantCulture)) == true;

    public void LoadStageConfig(
        Action<ZoneStageConfig> onConfigLoaded, EntityId stageId, IStateChartDoActivity? activity, JsonParserType parser) =>
        Load(
            stageId, AssetCategory.StageConfig, $"{nameof(LoadStageConfig)}[{stageId}]", onConfigLoaded, activity, parser,
            DavoTransitioningDesignAccess.CreateConfig);

    public void LoadStageState(
        EntityId stageId, Action<ZoneStageState> onStateLoaded, IStateChartDoActivity? activity, JsonParserType parser) =>
        Load(
            stageId, AssetCategory.StageState, $"{nameof(LoadStageState)}[{stageId}]", onStateLoaded, activity, parser,
            static id => NewGameData.Instance.Start().GetStage(id)!);

    protected override void SetGameDesignDownloadCacheReady() => _downloadedHashes = LoadDownloadedHashes(Cache);

    protected override void ForgetCache() => _downloadedHashes = null;

    /// <summary>
    /// Each listed stage must have an archive with a layout and a state, both readable as JSON. A
    /// missing entry or a key that isn't a number throws. Without a hash list, nothing is checked.
    /// </summary>
    private protected override void Check(CacheFolder folder)
    {
        foreach (var name in LoadDownloadedHashes(folder)?.StageDataHashes.Keys.ToList() ?? [])
        {
            var stage = int.Parse(name, CultureInfo.InvariantCulture);
            using var archive = OpenArchive(folder, stage);
            CheckJson(OpenEntry(archive, Configs, stage));
            CheckJson(OpenEntry(archive, States, stage));
        }
    }

    private static GetStageDataRequest? LoadDownloadedHashes(CacheFolder folder) =>
        folder.Has(StageHashesJson) ? ReadFile<GetStageDataRequest>(folder.PathOf(StageHashesJson)) : null;

    private static ZipArchive OpenArchive(CacheFolder folder, int stage) =>
        ZipFile.OpenRead(folder.PathOf(PallmereConstants.GetStageDataZipFileName(stage)));

    /// <summary>
    /// For the layout of stage 12, the entry is StageConfigs/GENERATED_12.json.
    /// </summary>
    private static Stream OpenEntry(ZipArchive archive, string folder, int stage)
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"{folder}/GENERATED_{stage}.json");
        return archive.GetEntry(name)?.Open() ?? throw new InvalidDataException($"The stage's archive lacks {name}.");
    }

    /// <summary>
    /// Describes what the client already has: the built-in stages, overridden by downloaded ones
    /// with the same key. The built-in list is required, and its absence throws.
    /// </summary>
    private GetStageDataRequest GetCurrentStageHashes()
    {
        const string resource = PallmereConstants.ClientGameDesignStagesHashFileNameJson;
        var builtIn = DeserializeObject<GetStageDataRequest>(
            CacheFolder.ReadBuiltIn(resource)
            ?? throw new FileNotFoundException($"TextAsset {Path.GetFileNameWithoutExtension(resource)} does not exist"))!;
        return LoadDownloadedHashes(Cache) is { } downloaded ? CombineHashes(downloaded, builtIn) : builtIn;
    }

    /// <param name="compute">Creates the record from the sheets of the design, if the game uses them directly.</param>
    private void Load<T>(
        EntityId stageId, AssetCategory category, string measurement, Action<T> onLoaded, IStateChartDoActivity? activity,
        JsonParserType parser, Func<EntityId, T> compute)
    {
        if (ZavirazozAzureduvService.IsEnabled)
        {
            DeliverAuthored();
        }
        else if (IsStageCached(stageId))
        {
            DeliverCached(measurement + "[Cached]", LoadFromZip, onLoaded, activity);
        }
        else
        {
            assets.LoadAsset<TextAsset>(
                stageId, category, (text, _) => DeliverBuiltIn(text, measurement, parser, false, onLoaded), activity);
        }

        void DeliverAuthored()
        {
            // A stage without metadata produces no callback, but the activity is still completed
            // so that the caller doesn't wait forever.
            if (IdToDataService.Instance.HasStageMetaData(stageId))
                onLoaded(Measure(measurement, () => compute(stageId)));
            activity?.Complete();
        }

        T LoadFromZip()
        {
            // The entry is read from the open archive, so deserialization has to finish before the
            // archive is disposed at the end of this method.
            using var archive = OpenArchive(Cache, stageId.Key);
            var entry = OpenEntry(archive, category == AssetCategory.StageConfig ? Configs : States, stageId.Key);
            return DeserializeObjectStreamed<T>(entry, parser, useFallbackOnError: false)!;
        }
    }
}
