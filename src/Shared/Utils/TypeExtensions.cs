using System.Reflection;

namespace Pallmere.Shared.Utils;

public static class TypeNameExtensions
{
    /// <summary>The type's name with its type arguments, as in <c>List&lt;Int32&gt;</c>.</summary>
    public static string GetFriendlyName(this Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(',', type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type.Name;
}

public static class AppDomainExtensions
{
    /// <summary>Finds a type by its full name in all loaded assemblies.</summary>
    public static Type? GetType(this AppDomain domain, string typeName, bool ignoreCase = false) =>
        domain.GetAssemblies()
            .Select(assembly => assembly.GetType(typeName, throwOnError: false, ignoreCase))
            .OfType<Type>()
            .FirstOrDefault();
}

public static class EnumExtensions
{
    /// <summary>The attributes of a value. A value without a name has none.</summary>
    public static T[] GetCustomAttributes<T>(this Enum value) where T : Attribute =>
        [.. value.GetType().GetField(value.ToString())?.GetCustomAttributes<T>() ?? []];
}
