namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Pictures by name, for templates and texts. Each is read when it is first shown.</summary>
public static class Icons
{
    private static readonly Dictionary<string, Lazy<Sprite>> Known = new(StringComparer.Ordinal);

    public static IEnumerable<string> Names => Known.Keys;

    public static void Add(string name, Func<Sprite> read) => Known[name] = new Lazy<Sprite>(read);

    public static bool Has(string name) => Known.ContainsKey(name);

    public static Sprite? Find(string name) => Known.TryGetValue(name, out var icon) ? icon.Value : null;
}
