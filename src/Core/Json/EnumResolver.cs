namespace Pallmere.Core.Json;

/// <summary>Formats every enumeration by the names of its values, and accepts their numbers too.</summary>
public sealed class EnumResolver : IFormatResolver
{
    public static readonly EnumResolver Instance = new();

    public IJsonFormatter<T>? GetFormatter<T>()
    {
        if (Nullable.GetUnderlyingType(typeof(T)) is { IsEnum: true })
            return NullableFormatter.Create<T>();

        return typeof(T).IsEnum ? new EnumFormatter<T>() : null;
    }
}
