using System.Reflection;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>The components that templates can name. Those of the engine are added by the elements that need them.</summary>
public static class ComponentTypes
{
    private static readonly Dictionary<string, List<Type>> ByName = new(StringComparer.Ordinal);
    private static readonly HashSet<Assembly> Known = [];

    /// <summary>Adds the components of an assembly by their class names.</summary>
    public static void Add(Assembly assembly)
    {
        if (!Known.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsAbstract && !type.IsGenericTypeDefinition && type.IsAssignableTo(typeof(Component)))
                ByName.TryAdd(type.Name, []);
            if (ByName.TryGetValue(type.Name, out var types) && type.IsAssignableTo(typeof(Component)) && !type.IsAbstract)
                types.Add(type);
        }
    }

    /// <summary>
    /// Finds a component by its class name. If several classes have the same name, a part of the namespace before it decides.
    /// </summary>
    internal static Type Find(string name)
    {
        var found = ByName.GetValueOrDefault(name[(name.LastIndexOf('.') + 1)..]) ?? [];
        var matches = found.FindAll(type => ("." + type.FullName!.Replace('+', '.')).EndsWith("." + name, StringComparison.Ordinal));
        return matches.Count switch
        {
            1 => matches[0],
            0 => throw new TemplateValueException($"there is no component \"{name}\"{TemplateValues.Suggest(name, ByName.Keys)}"),
            _ => throw new TemplateValueException($"\"{name}\" may be {string.Join(" or ", matches.Select(type => type.FullName))}"),
        };
    }
}
