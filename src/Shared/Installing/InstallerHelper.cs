using System.Reflection;

namespace Pallmere.Shared.Installing;

internal static class InstallerHelper
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>With the private ones of base classes, which reflection leaves out.</summary>
    public static IEnumerable<FieldInfo> FieldsOf(Type type) => Lineage(type).SelectMany(static level => level.GetFields(Own));

    public static IEnumerable<PropertyInfo> PropertiesOf(Type type) => Lineage(type).SelectMany(static level => level.GetProperties(Own));

    public static BindInterfaceAttribute? BindingOf(MemberInfo member) => member.GetCustomAttribute<BindInterfaceAttribute>();

    public static bool IsMarked(FieldInfo field) => field.IsDefined(typeof(InstallAttribute));

    public static string NotBound(FieldInfo field, object owner) => $"{field.FieldType} in {owner.GetType()} was not bound";

    private static IEnumerable<Type> Lineage(Type type)
    {
        for (var level = type; level != null; level = level.BaseType)
            yield return level;
    }
}
