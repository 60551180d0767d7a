namespace Modules.GameEnums;

/// <summary>The names that the design data gives the values of an enumeration.</summary>
public static class GameEnum
{
    public static string GetName<TEnum>(TEnum value)
        where TEnum : struct, Enum => value.ToString();
}
