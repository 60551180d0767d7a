using System.Reflection;

namespace Pallmere.Shared.Utils;

public static class TypeNameExtensions
{
    /// <summary>With its type arguments, as in <c>List&lt;Int32&gt;</c>.</summary>
    public static string GetFriendlyName(this Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(',', type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type.Name;
}

public static class AppDomainExtensions
{
    /// <summary>The first of that full name in any loaded assembly.</summary>
    public static Type? GetType(this AppDomain domain, string typeName, bool ignoreCase = false) =>
        domain.GetAssemblies()
            .Select(assembly => assembly.GetType(typeName, throwOnError: false, ignoreCase))
            .OfType<Type>()
            .FirstOrDefault();
}

public static class EnumExtensions
{
    /// <summary>None for a value that has no name.</summary>
    public static T[] GetCustomAttributes<T>(this Enum value) where T : Attribute =>
        [.. value.GetType().GetField(value.ToString())?.GetCustomAttributes<T>() ?? []];
}
