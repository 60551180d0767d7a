/*
 * Wraps the currently open AssetStore in static methods for finding, loading, creating, changing
 * and saving assets. The methods reach the store through one private property that looks it up at
 * each use and throws if there is none. Lookups by path or guid give null when nothing fits,
 * whereas labels and paths of an asset object need it to be stored. Edits only mark an entry as
 * dirty, and a MassEditAssetHandle saves when it is disposed.
 */
namespace Pallmere.Pipeline;

/// <summary>The pipeline's access to the <see cref="AssetStore"/>. Every operation fails while no store is open.</summary>
public static class RuntimeEditorCode
{
    public const string ExceptionMsg = "This code should not be called outside of Editor";
    public const string ProfilingKeyLoadAsset = "RuntimeEditorCode.LoadAssetAtPath";

    /// <summary>The first reference id of migrated records.</summary>
    public const int FirstMigratedReferenceId = 10000;

    public static bool IsEditor => AssetStore.Current is not null;

    /// <summary>
    /// Without an open store this is true, so code that branches on it treats a missing store like
    /// a running game.
    /// </summary>
    public static bool IsPlaying => AssetStore.Current?.IsPlaying ?? true;

    private static AssetStore Store => AssetStore.Current ?? throw new Exception(ExceptionMsg);

    public static bool FileExists(string path) => Store.AtPath(path) is not null;

    /// <summary>
    /// An asset of another type gives null just as a missing path does, which is why the cast in
    /// the generic overload can't fail.
    /// </summary>
    public static ConfiguredAsset? LoadAssetAtPath(string path, Type type)
    {
        using var measure = new Measure(ProfilingKeyLoadAsset);
        return OfType(Store.AtPath(path), type);
    }

    public static T? LoadAssetAtPath<T>(string path) where T : ConfiguredAsset => (T?)LoadAssetAtPath(path, typeof(T));

    public static ConfiguredAsset? LoadAssetAtGuid(string guid, Type type) => OfType(Store.WithGuid(guid), type);

    public static T? LoadAssetAtGuid<T>(string guid) where T : ConfiguredAsset => (T?)LoadAssetAtGuid(guid, typeof(T));

    public static IEnumerable<T> LoadAssets<T>(string searchString, IReadOnlyList<string>? folders = null) =>
        Store.Search(searchString, folders).Select(entry => entry.Asset).OfType<T>();

    /// <summary>
    /// The search uses the short type name without its namespace, and LoadAssets then drops results
    /// that aren't a T.
    /// </summary>
    public static IEnumerable<T> LoadAssetsOfType<T>(IReadOnlyList<string>? folders) => LoadAssets<T>("t:" + typeof(T).Name, folders);

    public static IEnumerable<T> LoadAllAssetsOfType<T>() => LoadAssetsOfType<T>(null);

    public static List<string> FindAssets(string searchString) => Store.Search(searchString, null).Select(entry => entry.Guid);

    public static List<string> FindAssetsOfType<T>() => FindAssets("t:" + typeof(T).Name);

    /// <summary>
    /// Takes the first match of the search, so further assets of the type are ignored without an
    /// error.
    /// </summary>
    public static bool TryLoadSingleton<T>([NotNullWhen(true)] out T? value) where T : class =>
        (value = LoadAllAssetsOfType<T>().FirstOrDefault()) is not null;

    public static T LoadSingleton<T>() where T : class =>
        TryLoadSingleton<T>(out var value) ? value : throw new InvalidOperationException($"There is no asset of type {typeof(T).Name}.");

    public static IReadOnlyList<string> GetLabels(ConfiguredAsset asset) => EntryOf(asset).Labels;

    public static void SetLabels(ConfiguredAsset asset, IEnumerable<string> labels) => EntryOf(asset).Labels = [.. labels];

    public static string GetAssetPath(ConfiguredAsset obj) => EntryOf(obj).Path;

    public static string? ToAssetPath(string guid) => Store.WithGuid(guid)?.Path;

    /// <summary>
    /// An asset that isn't stored is skipped silently, unlike in SetLabels, so entity and key
    /// assets can be edited before they are created in the store. An open store is still needed.
    /// </summary>
    public static void SetAssetDirty(ConfiguredAsset asset) => Store.Find(asset)?.IsDirty = true;

    public static void CreateAsset(ConfiguredAsset asset, string path) => Store.Create(asset, path);

    /// <summary>Copies an asset. The copy shares its lists with the original, as with every <see cref="ConfiguredAsset.Copy"/>.</summary>
    public static void CopyOrReplaceAsset(string path, string newPath) => CreateOrReplaceAsset(
        (Store.AtPath(path) ?? throw new InvalidOperationException($"There is no asset at \"{path}\".")).Asset.Copy(), newPath);

    public static void CreateOrReplaceAsset<T>(T asset, string path) where T : ConfiguredAsset
    {
        if (Store.AtPath(path)?.Asset != asset)
        {
            // The old asset goes first so that the path is free for the new one. If the asset at
            // the path is already this one, both steps are skipped and it is just marked as dirty.
            Store.Delete(path);
            Store.Create(asset, path);
        }

        SetAssetDirty(asset);
    }

    /// <summary>
    /// Reads nothing from disk: it runs the load callback on the object already in the store, and
    /// does nothing for an unknown guid or an asset without callbacks.
    /// </summary>
    public static void ImportAsset(string guid) => (Store.WithGuid(guid)?.Asset as ISerializationCallbacks)?.OnAfterLoad();

    public static void DeleteAsset(string path) => Store.Delete(path);

    public static bool TryRenameAsset(ConfiguredAsset target, string newName) => Store.TryRename(target, newName);

    /// <summary>Gives the object the next id. Returns false if the host isn't stored or the object has an id already.</summary>
    public static bool ApplyContinuousReferenceId(ConfiguredAsset host, object reference, int startIndex) =>
        Store.Find(host)?.ReferenceIds is { } ids && ids.TryAdd(reference, ids.Values.Append(startIndex - 1).Max() + 1);

    /// <summary>
    /// IsInstanceOfType returns false for null, so a missing entry needs no check of its own.
    /// </summary>
    private static ConfiguredAsset? OfType(AssetStore.Entry? entry, Type type) => type.IsInstanceOfType(entry?.Asset) ? entry.Asset : null;

    private static AssetStore.Entry EntryOf(ConfiguredAsset asset) =>
        Store.Find(asset) ?? throw new InvalidOperationException($"The asset \"{asset.Name}\" is not in the store.");

    /// <summary>Surrounds a series of edits, after which the changed assets are saved once.</summary>
    public sealed class MassEditAssetHandle : IDisposable
    {
        /// <summary>
        /// The store is captured when the handle is created, so Dispose saves that one even if
        /// another store has become current since.
        /// </summary>
        private readonly AssetStore _store = Store;

        public void Dispose() => _store.Save();
    }
}
