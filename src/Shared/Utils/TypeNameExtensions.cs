namespace Pallmere.Shared.Utils;

public static class TypeNameExtensions
{
    /// <summary>The type's name with its type arguments, as in <c>List&lt;Int32&gt;</c>.</summary>
    public static string GetFriendlyName(this Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(',', type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type.Name;
}
