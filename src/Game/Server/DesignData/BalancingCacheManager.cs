/*
 * Keeps a downloaded copy of the shared design documents and reads single documents from it.
 * UpdateCachedGameDesignData sends the hash of the current data, and the base class handles the
 * answer, checks new files and then has the manifest loaded. LoadGameDesignConfig should follow
 * that update, since it uses the documents built into the game as long as _serverManifest is null.
 */
using System.Text.RegularExpressions;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>Downloads the documents that don't belong to a single stage. They are sent as one archive with one hash.</summary>
public sealed partial class BalancingCacheManager(string cachePath, INetworkService network, IMessageHubService hub, IAssetService assets)
    : GameDesignCacheManager(cachePath, hub)
{
    private const string ManifestJson = "manifest.json";

    private GameDesignServerManifest? _serverManifest;

    protected override string Marker => PallmereConstants.ServerGameDesignBalancingHashFileName;

    /// <summary>Returns the hash from an entity tag, which may have quotation marks or a prefix.</summary>
    public static string GetMD5Value(string text) => MD5Regex().Match(text) is { Success: true } match ? match.Groups[1].Value : text;

    public void UpdateCachedGameDesignData(IStateChartDoActivity activity)
    {
        // Must come before the hash is read. Otherwise the server could confirm the hash of a
        // damaged copy; after a discard, the hash of the built-in data is sent.
        DiscardIfDamaged();
        var hash = CacheFolder.ReadHash(Cache.PathOf(Marker), PallmereConstants.ClientGameDesignBalancingHashFileName);
        network.GetGdData(BackendGdDataType.BalancingData, hash, (zip, response) => TakeAnswer(response, "Balancing", activity, folder =>
        {
            folder.Extract(zip);
            if (response.Headers.GetValueOrDefault("etag") is [var tag, ..])
                folder.Write(Marker, GetMD5Value(tag));
        }));
    }

    public void LoadGameDesignConfig<T>(
        GameDesign document, Action<T> onConfigLoaded, IStateChartDoActivity? activity, JsonParserType parser)
    {
        var measurement = $"{nameof(LoadGameDesignConfig)}[{document}]";
        // A document that the manifest doesn't list also comes from the game, even when a download
        // is in use.
        if (_serverManifest?.GameDesignData.GetValueOrDefault((int)document) is { } file)
        {
            DeliverCached(
                measurement, () =>
                    DeserializeObjectStreamed<T>(Cache.PathOf(file), parser, useFallbackOnError: true)!, onConfigLoaded, activity);
        }
        else
        {
            assets.LoadAsset<TextAsset, GameDesign>(
                document, AssetCategory.GameDesignData, text =>
                    DeliverBuiltIn(text, measurement, parser, useFallback: true, onConfigLoaded),
                activity);
        }
    }

    protected override void SetGameDesignDownloadCacheReady() => _serverManifest = ReadManifest(Cache);

    protected override void ForgetCache() => _serverManifest = null;

    private protected override void Check(CacheFolder folder)
    {
        // A missing file fails on opening and a truncated one on parsing. For a new download this
        // happens before the old folder is replaced, so the old copy stays.
        foreach (var file in ReadManifest(folder).GameDesignData.Values)
            CheckJson(File.OpenRead(folder.PathOf(file)));
    }

    private static GameDesignServerManifest ReadManifest(CacheFolder folder) =>
        ReadFile<GameDesignServerManifest>(folder.PathOf(ManifestJson));

    /// <summary>
    /// Finds 32 lowercase hexadecimal digits anywhere in the text, so quotation marks and a W/
    /// prefix are dropped.
    /// </summary>
    [GeneratedRegex(".*([a-f0-9]{32}).*")]
    private static partial Regex MD5Regex();
}
