using System.Collections.Concurrent;
using System.Text;

namespace Pallmere.Design;

/// <summary>
/// Ids from paths: "Bread", "Home/Loaf", "Home/area b", "Home/LongGrass 2,1". Saves hold them, so the hash may never change.
/// </summary>
public static class DesignIds
{
    private static readonly ConcurrentDictionary<int, string> Paths = [];

    /// <summary>FNV-1a without the top bit, which marks the ids that a running game makes.</summary>
    public static EntityId Of(string path)
    {
        var hash = 2166136261;
        foreach (var octet in Encoding.UTF8.GetBytes(path))
            hash = (hash ^ octet) * 16777619;
        var id = (int)(hash & int.MaxValue);
        var known = Paths.GetOrAdd(id, path);
        return known == path
            ? new EntityId(id)
            : throw new DesignException($"\"{path}\" has the same id as \"{known}\": rename the newer one.");
    }

    /// <summary>The name of a key, or the path that an id was made from.</summary>
    public static string NameOf(int id) => Enum.GetName((Key)id) ?? Paths.GetValueOrDefault(id) ?? $"Id {id}";

    public static string NameOf(Key key) => NameOf((int)key);
}
