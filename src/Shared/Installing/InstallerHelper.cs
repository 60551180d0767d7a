using System.Collections.Concurrent;
using System.Reflection;

namespace Pallmere.Shared.Installing;

internal static class InstallerHelper
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // Creating an attribute object is slow, and the installer's members are searched for each service that a component needs.
    private static readonly ConcurrentDictionary<MemberInfo, BindInterfaceAttribute?> Bindings = [];

    /// <summary>All fields of a type, including the private ones of its base classes, which reflection leaves out.</summary>
    public static IEnumerable<FieldInfo> FieldsOf(Type type) => Lineage(type).SelectMany(static level => level.GetFields(Own));

    public static IEnumerable<PropertyInfo> PropertiesOf(Type type) => Lineage(type).SelectMany(static level => level.GetProperties(Own));

    public static BindInterfaceAttribute? BindingOf(MemberInfo member) =>
        Bindings.GetOrAdd(member, static member => member.GetCustomAttribute<BindInterfaceAttribute>());

    public static bool IsMarked(FieldInfo field) => field.IsDefined(typeof(InstallAttribute));

    public static string NotBound(FieldInfo field, object owner) => $"{field.FieldType} in {owner.GetType()} was not bound";

    private static IEnumerable<Type> Lineage(Type type)
    {
        for (var level = type; level != null; level = level.BaseType)
            yield return level;
    }
}
