namespace Game.Services.Asset;

/// <summary>Opens and closes bundles.</summary>
public interface IBundleProvider
{
    void Provide(BundleRequest request);
    Type GetDefaultType(string location);
    void Release(string location, object? asset);
}

/// <param name="InternalId">Where the bundle lies: a file or an address.</param>
/// <param name="Complete">Takes the bundle, whether it is usable, and what went wrong.</param>
public sealed record BundleRequest(string InternalId, Action<AssetPackResource?, bool, Exception?> Complete);

/// <summary>A bundle from a pack. Disposing it also disposes all its assets.</summary>
public sealed class AssetPackResource(IDisposable? loadedBundle)
{
    private IDisposable? _loadedBundle = loadedBundle;

    public IDisposable? GetAssetBundle() => _loadedBundle;

    public void Unload()
    {
        _loadedBundle?.Dispose();
        _loadedBundle = null;
    }
}

/// <summary>Loads bundles from the packs that the app store has delivered, and all others from the standard provider.</summary>
[Spare]
public sealed class AssetPackResourceProvider(IBundleProvider defaultProvider, IAssetPackStore store, bool isAndroid) : IBundleProvider
{
    private const string RemoteBundleProtocolConstant = "http";

    public void Provide(BundleRequest request)
    {
        var bundle = Path.GetFileNameWithoutExtension(request.InternalId.Replace('\\', '/')) + ".bundle";
        if (isAndroid && !request.InternalId.StartsWith(RemoteBundleProtocolConstant, StringComparison.Ordinal)
            && AssetPackBundleMapping.GetAssetPackNameForBundlePath(bundle) is var name && store.IsDownloaded(name))
        {
            store.Retrieve(name, pack => Open(pack, name, bundle, request));
        }
        else
        {
            defaultProvider.Provide(request);
        }
    }

    public Type GetDefaultType(string location) => defaultProvider.GetDefaultType(location);

    public void Release(string location, object? asset)
    {
        defaultProvider.Release(location, asset);
        if (isAndroid)
            (asset as AssetPackResource)?.Unload();
    }

    private static void Open(IAssetPack pack, string name, string bundle, BundleRequest request)
    {
        if (pack.Error != null)
        {
            LogFailure($"Failed to load {name} - Error: {pack.Error}");
            request.Complete(null, false, new IOException($"Error while loading AssetPack {name}: {pack.Error}"));
        }
        else if (pack.Status == AssetPackStatus.Available)
        {
            pack.LoadBundle(bundle, loaded => request.Complete(new AssetPackResource(loaded), pack.IsDone, null));
        }
        else
        {
            LogFailure($"Failed to load {name} - Status: {pack.Status} Expected: {AssetPackStatus.Available}");
            request.Complete(null, false, new IOException($"Wrong status when loading AssetPack {name}: {pack.Status}"));
        }
    }

    private static void LogFailure(string message) => CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_AssetDelivery, message);
}
