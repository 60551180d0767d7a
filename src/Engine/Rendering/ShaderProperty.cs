using System.Collections.Concurrent;

namespace Pallmere.Engine.Rendering;

/// <summary>The name of a shader value, stored as a number. Code that needs it often keeps it in a static field.</summary>
public readonly record struct ShaderProperty(int Id)
{
    private static readonly ConcurrentDictionary<string, int> Ids = new();
    private static readonly ConcurrentDictionary<int, string> Names = new();

    public string Name => Names[Id];

    public static implicit operator ShaderProperty(string name) => new(Ids.GetOrAdd(name, static key =>
    {
        var id = Ids.Count + 1;
        while (!Names.TryAdd(id, key))
            id++;
        return id;
    }));
}
