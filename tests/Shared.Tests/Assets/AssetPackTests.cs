/*
 * Checks when a bundle is loaded from an asset pack and when the request goes to the standard
 * provider. The constructor registers a mapping of packs to bundles, and the test sends one
 * request through a provider built on two fakes. The fakes and the callback write to one common
 * story, whose first line tells which way the request went.
 */
using Game.Services.Asset;

namespace Pallmere.Shared.Tests.Assets;

public sealed class AssetPackTests : IDisposable
{
    /// <summary>
    /// The order matters, since the test takes the first line as the outcome.
    /// </summary>
    private readonly List<string> _story = [];

    public AssetPackTests()
    {
        // Both "old" and "new" contain farm.bundle, and the test expects the later one. "far"
        // isn't downloaded, and "bare" has no list of bundles, which the mapping must tolerate.
        // The resource is registered before Init, which reads it.
        BuiltInResources.Add(AssetPackBundleMapping.ConfigAssetName, () => new AssetPackBundleMapping
        {
            Mapping = [new("old", ["farm.bundle"]), new("far", ["sea.bundle"]), new("bare", null), new("new", ["farm.bundle"])],
        });
        AssetPackBundleMapping.Init();
    }

    public void Dispose()
    {
        // The mapping is static, so Init runs again after the host is cleared; otherwise this one
        // would remain for later tests.
        GameHost.Clear();
        AssetPackBundleMapping.Init();
    }

    /// <summary>
    /// The first case also covers backslashes in a path. The next two fail in the store, by an
    /// error and by a status. The others go to the standard provider: a web address, a pack not yet
    /// downloaded, a bundle in no pack, and a platform other than Android.
    /// </summary>
    [Theory]
    [InlineData(true, @"data\farm.x", null, AssetPackStatus.Available, "new/farm.bundle")]
    [InlineData(true, "data/farm.x", "NO_SPACE", AssetPackStatus.Available, "Error while loading AssetPack new: NO_SPACE")]
    [InlineData(true, "data/farm.x", null, AssetPackStatus.Failed, "Wrong status when loading AssetPack new: Failed")]
    [InlineData(true, "http://host/farm.x", null, AssetPackStatus.Available, "standard")]
    [InlineData(true, "data/sea.x", null, AssetPackStatus.Available, "standard")]
    [InlineData(true, "data/hill.x", null, AssetPackStatus.Available, "standard")]
    [InlineData(false, "data/farm.x", null, AssetPackStatus.Available, "standard")]
    public void A_bundle_comes_from_its_pack_once_the_store_has_brought_it(
        bool isAndroid, string location, string? error, AssetPackStatus status, string outcome)
    {
        var provider = new AssetPackResourceProvider(new Standard(_story), new Store(_story, error, status), isAndroid);
        // The fake store answers at once, so the callback has finished before the assertions
        // below. The standard fake never calls it.
        provider.Provide(new BundleRequest(location, (resource, isSuccess, failure) =>
        {
            if (failure != null)
                _story.Add(failure.Message);
            Assert.Equal(failure == null, isSuccess);
            // Released twice on purpose: the count of "unloaded" below must still be 1, so the
            // second release may have no effect.
            provider.Release(location, resource);
            provider.Release(location, resource);
        }));

        Assert.Equal(outcome, _story[0]);
        Assert.Equal(outcome == "new/farm.bundle" ? 1 : 0, _story.Count(line => line == "unloaded"));
    }

    private sealed class Standard(List<string> story) : IBundleProvider
    {
        public void Provide(BundleRequest request) => story.Add("standard");

        public Type GetDefaultType(string location) => typeof(object);

        public void Release(string location, object? asset) { }
    }

    /// <summary>
    /// Plays the store, the pack and the loaded bundle in one object, so disposing of the bundle is
    /// recorded in the same story.
    /// </summary>
    private sealed class Store(List<string> story, string? error, AssetPackStatus status) : IAssetPackStore, IAssetPack, IDisposable
    {
        private string _name = "";

        public string? Error => error;

        public AssetPackStatus Status => status;

        public bool IsDone => true;

        public bool IsDownloaded(string assetPackName) => assetPackName is "old" or "new";

        public void Retrieve(string assetPackName, Action<IAssetPack> onRetrieved)
        {
            // Remembered so that LoadBundle can record which pack was chosen, as in
            // "new/farm.bundle".
            _name = assetPackName;
            onRetrieved(this);
        }

        public void LoadBundle(string path, Action<IDisposable?> onLoaded)
        {
            story.Add($"{_name}/{path}");
            onLoaded(this);
        }

        public void Dispose() => story.Add("unloaded");
    }
}
