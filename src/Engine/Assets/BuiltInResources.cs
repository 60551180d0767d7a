namespace Pallmere.Engine.Assets;

/// <summary>Assets that come with the program and need no loading. They are found by their path without extension.</summary>
public static class BuiltInResources
{
    private static readonly Dictionary<string, Func<object>> Makers = new(StringComparer.Ordinal);

    public static void Add(string path, Func<object> make)
    {
        if (!Makers.TryAdd(path, make))
            throw new ArgumentException($"There are two built-in resources \"{path}\".");
    }

    /// <summary>Returns null when no asset has that path and type.</summary>
    public static T? Find<T>(string path) where T : class
    {
        var found = Makers.TryGetValue(path, out var make) ? make() as T : null;
        (found as ConfiguredAsset)?.Wake();
        return found;
    }

    /// <summary>Finds the asset in a later frame. The load fails when nothing has that path.</summary>
    public static AssetHandle Load(string path) =>
        Catalogue.Enqueue(path, () => Find<object>(path) ?? throw new KeyNotFoundException($"There is no built-in resource \"{path}\"."));

    internal static void Clear() => Makers.Clear();
}
