using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Pallmere.Shared.Json;

/// <summary>
/// Finds the types that a text names, but only in one module, whatever module the text names. A text therefore can't create objects of
/// foreign types, not even as arguments of generic ones.
/// </summary>
public class PallmereSerializationBinder : DefaultSerializationBinder
{
    private readonly Assembly _module;

    public PallmereSerializationBinder() : this(typeof(PallmereSerializationBinder).Assembly)
    {
    }

    protected PallmereSerializationBinder(Assembly module) => _module = module;

    public override Type BindToType(string? assemblyName, string typeName) =>
        Type.GetType(typeName, _ => _module, (_, name, ignoreCase) => _module.GetType(name, throwOnError: false, ignoreCase))
        ?? throw new JsonSerializationException($"{_module.GetName().Name} has no type \"{typeName}\".");
}
