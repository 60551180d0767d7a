namespace Pallmere.Pipeline;

/// <summary>
/// Keeps authoring assets in memory by path, in the order in which they were created. Only one store can be open in a process, and the game
/// opens none. Closing it destroys its assets, so that cached ones can't be used any more.
/// </summary>
public sealed class AssetStore : IDisposable
{
    private const string TypeFilter = "t:";

    private readonly OrderedDictionary<string, Entry> _byGuid = [];
    private readonly Dictionary<string, Entry> _byPath = [];
    private readonly Dictionary<ConfiguredAsset, Entry> _byAsset = [];
    private int _created;

    private AssetStore() { }

    public static AssetStore? Current { get; private set; }

    /// <summary>Whether a game is running on these assets.</summary>
    public bool IsPlaying { get; set; }

    public static AssetStore Open() =>
        Current = Current is null ? new AssetStore() : throw new InvalidOperationException("An asset store is open already.");

    public bool IsDirty(ConfiguredAsset asset) => Find(asset) is { IsDirty: true };

    /// <summary>Tells every changed asset to prepare for storage.</summary>
    public void Save()
    {
        foreach (var entry in _byGuid.Values.Where(entry => entry.IsDirty).ToList())
        {
            (entry.Asset as ISerializationCallbacks)?.OnBeforeSave();
            entry.IsDirty = false;
        }
    }

    public void Dispose()
    {
        foreach (var asset in _byAsset.Keys)
            asset.Destroy();
        if (Current == this)
            Current = null;
    }

    internal Entry? Find(ConfiguredAsset asset) => _byAsset.GetValueOrDefault(asset);

    internal Entry? AtPath(string path) => _byPath.GetValueOrDefault(path);

    internal Entry? WithGuid(string guid) => _byGuid.GetValueOrDefault(guid);

    /// <summary>
    /// Finds assets. Every word must match: it is either "t:" with the name of the asset's class or a base class, or a part of the asset's
    /// name.
    /// </summary>
    internal List<Entry> Search(string text, IReadOnlyList<string>? folders)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return
        [
            .. _byGuid.Values.Where(entry =>
                Array.TrueForAll(words, word => Matches(entry.Asset, word))
                && (folders is null or [] || folders.Any(folder => entry.Path.StartsWith(folder + "/", StringComparison.Ordinal)))),
        ];
    }

    internal void Create(ConfiguredAsset asset, string path)
    {
        if (_byPath.ContainsKey(path))
            throw new InvalidOperationException($"There is an asset at \"{path}\" already.");
        var entry = new Entry(asset, (++_created).ToString("x32")) { Path = path };
        _byAsset.Add(asset, entry);
        _byGuid.Add(entry.Guid, entry);
        _byPath.Add(path, entry);
        asset.Name = Path.GetFileNameWithoutExtension(path);
    }

    internal void Delete(string path)
    {
        if (!_byPath.Remove(path, out var entry))
            return;
        _byGuid.Remove(entry.Guid);
        _byAsset.Remove(entry.Asset);
        entry.Asset.Destroy();
    }

    internal bool TryRename(ConfiguredAsset asset, string name)
    {
        if (Find(asset) is not { } entry || name is "" || name.Contains('/'))
            return false;
        var path = entry.Path[..(entry.Path.LastIndexOf('/') + 1)] + name + Path.GetExtension(entry.Path);
        if (!_byPath.TryAdd(path, entry))
            return false;
        _byPath.Remove(entry.Path);
        entry.Path = path;
        asset.Name = name;
        return true;
    }

    private static bool Matches(ConfiguredAsset asset, string word)
    {
        if (!word.StartsWith(TypeFilter, StringComparison.Ordinal))
            return asset.Name.Contains(word, StringComparison.OrdinalIgnoreCase);
        for (var type = asset.GetType(); type is not null; type = type.BaseType)
        {
            if (word.AsSpan(TypeFilter.Length).SequenceEqual(type.Name))
                return true;
        }

        return false;
    }

    internal sealed record Entry(ConfiguredAsset Asset, string Guid)
    {
        public required string Path { get; set; }

        public bool IsDirty { get; set; } = true;

        public string[] Labels { get; set; } = [];

        public Dictionary<object, int> ReferenceIds => field ??= [];
    }
}

/// <summary>An asset that keeps more in memory than it stores.</summary>
public interface ISerializationCallbacks
{
    void OnBeforeSave();

    void OnAfterLoad();
}
