using System.Diagnostics;

namespace Pallmere.Engine.Assets;

/// <summary>
/// All loadable assets by key. An asset is made when it is loaded, and a load always ends in a later frame than the one that asked for it.
/// </summary>
public static class Catalogue
{
    // Loads may take this much of each frame, so that many at once don't make the game stutter.
    private const double MillisecondsPerFrame = 10;

    private static readonly Dictionary<string, Func<object>> Recipes = new(StringComparer.Ordinal);
    private static readonly Queue<(AssetHandle Handle, Func<object> Make)> Pending = new();

    /// <summary>Raised for every failed load, after the callers that wait for it have been told.</summary>
    public static event Action<AssetHandle>? LoadFailed;

    internal static bool IsLoading => Pending.Count > 0;

    public static void Add(string key, Func<object> make)
    {
        if (!Recipes.TryAdd(key, make))
            throw new ArgumentException($"The catalogue has two entries for \"{key}\".");
    }

    public static bool Has(string key) => Recipes.ContainsKey(key);

    /// <summary>Each call makes a new asset. Code that wants to share one asset keeps its handle.</summary>
    public static AssetHandle Load(string key) => Enqueue(key, () => Make(key));

    /// <summary>Loads a scene from a key that stands for a <see cref="Template"/>. The result is the new <see cref="Scene"/>.</summary>
    public static AssetHandle LoadScene(string key, bool additive) => Enqueue(key, () => OpenScene(key, additive));

    /// <summary>Closes the scene in a later frame.</summary>
    public static AssetHandle UnloadScene(Scene scene) => Enqueue(scene.Name, () =>
    {
        LoadedScenes.Close(scene);
        return scene;
    });

    internal static void Clear()
    {
        Recipes.Clear();
        Pending.Clear();
        LoadFailed = null;
    }

    internal static void CompleteLoads()
    {
        var start = Stopwatch.GetTimestamp();
        while (Pending.TryPeek(out var next) && next.Handle.RequestedInFrame < Time.Frame
            && (Time.FixedDelta != null || Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsPerFrame))
        {
            Pending.Dequeue();
            next.Handle.Complete(next.Make);
            if (next.Handle.Error != null)
                Guard.Call(next.Handle, static failed => LoadFailed?.Invoke(failed));
        }
    }

    internal static AssetHandle Enqueue(string key, Func<object> make)
    {
        var handle = new AssetHandle(key);
        Pending.Enqueue((handle, make));
        return handle;
    }

    private static object Make(string key)
    {
        if (!Recipes.TryGetValue(key, out var make))
            throw new KeyNotFoundException($"The catalogue has no \"{key}\".");
        var asset = make();
        (asset as ConfiguredAsset)?.Wake();
        return asset;
    }

    private static Scene OpenScene(string key, bool additive)
    {
        if (Make(key) is not Template template)
            throw new InvalidOperationException($"\"{key}\" is not a scene.");
        if (!additive)
            LoadedScenes.CloseAllButPersistent();
        var scene = LoadedScenes.Open(key);
        if (!additive)
            LoadedScenes.Active = scene;
        template.InstantiateIn(scene);
        return scene;
    }
}
