using System.Collections.Concurrent;

namespace Pallmere.Engine.Rendering;

/// <summary>A value's name in the shaders, as a number. Keep it in a static field where it is needed often.</summary>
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
