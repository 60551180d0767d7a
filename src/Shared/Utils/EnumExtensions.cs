using System.Reflection;

namespace Pallmere.Shared.Utils;

public static class EnumExtensions
{
    /// <summary>The attributes of a value. A value without a name has none.</summary>
    public static T[] GetCustomAttributes<T>(this Enum value) where T : Attribute =>
        [.. value.GetType().GetField(value.ToString())?.GetCustomAttributes<T>() ?? []];
}
