using System.Reflection;

namespace Pallmere.Shared.Installing;

public sealed class ServiceNotBoundException(string message) : Exception(message);

/// <summary>Fills the marked fields of a component when it is added to its object, before any of its hooks run.</summary>
public static class ComponentInstaller
{
    private static readonly Dictionary<Type, FieldInfo[]> MarkedFields = [];

    /// <summary>Starts filling fields, until the program ends. A field that has a service already keeps it.</summary>
    public static void Serve(Func<Type, object?> find) => SceneObject.Preparing = component =>
    {
        foreach (var field in MarkedFieldsOf(component.GetType()))
        {
            if (field.GetValue(component) == null)
                field.SetValue(component, find(field.FieldType) ?? throw new ServiceNotBoundException(InstallerHelper.NotBound(field, component)));
        }
    };

    private static FieldInfo[] MarkedFieldsOf(Type type) => MarkedFields.TryGetValue(type, out var fields)
        ? fields
        : MarkedFields[type] = [.. InstallerHelper.FieldsOf(type).Where(InstallerHelper.IsMarked)];
}
