namespace Pallmere.Core.Json;

/// <summary>Knows the formatters of some types.</summary>
public interface IFormatResolver
{
    /// <returns>The <see cref="IJsonFormatter{T}"/> of the type, or null.</returns>
    object? GetFormatter(Type type);
}
