namespace Game.Services.Asset;

/// <summary>The bundle files that a pack of the app store holds.</summary>
public record struct AssetPackBundleMappingData(string AssetPackName, string[]? AssetBundlePaths)
{
    public readonly override string ToString() =>
        $"AssetPackName: {AssetPackName}, AssetBundlePaths: {(AssetBundlePaths == null ? "null" : string.Join(", ", AssetBundlePaths))}";
}

/// <summary>Finds the pack of the app store that contains a bundle.</summary>
public sealed class AssetPackBundleMapping : ConfiguredAsset
{
    public const string ConfigAssetName = "AssetPackBundleMapping";

    private static Dictionary<string, string>? _cachedMapping;

    public AssetPackBundleMappingData[] Mapping { get; init; } = [];

    public static AssetPackBundleMapping? Load() => BuiltInResources.Find<AssetPackBundleMapping>(ConfigAssetName);

    /// <summary>If two packs list a bundle, the later one provides it.</summary>
    public static void Init()
    {
        _cachedMapping = [];
        foreach (var pack in Load()?.Mapping ?? [])
        {
            foreach (var path in pack.AssetBundlePaths ?? [])
                _cachedMapping[path] = pack.AssetPackName;
        }
    }

    /// <summary>The name of the pack, or an empty text for a bundle that isn't in any.</summary>
    public static string GetAssetPackNameForBundlePath(string bundlePath)
    {
        if (_cachedMapping == null)
            Init();
        return _cachedMapping!.GetValueOrDefault(bundlePath, "");
    }
}
