using System.Collections.Concurrent;
using System.Text;

namespace Pallmere.Design;

/// <summary>
/// Calculates ids from paths such as "Bread", "Home/Loaf", "Home/area b" and "Home/LongGrass 2,1". Saves contain the ids, so the
/// calculation must never change.
/// </summary>
public static class DesignIds
{
    private static readonly ConcurrentDictionary<int, string> Paths = [];

    /// <summary>The hash is FNV-1a without the highest bit, which is set in ids that are created during the game.</summary>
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

    /// <summary>Returns the name of a key, or the path from which an id was calculated.</summary>
    public static string NameOf(int id) => Enum.GetName((Key)id) ?? Paths.GetValueOrDefault(id) ?? $"Id {id}";

    public static string NameOf(Key key) => NameOf((int)key);
}
