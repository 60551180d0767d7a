/*
 * Offers a plain and a typed form for both directions, and a reading method for the database form.
 */
namespace Pallmere.Shared.Json;

/// <summary>Provides <see cref="PallmereJsonConvert"/> as a service.</summary>
public interface IJsonSerializer
{
    T? DeserializeFromDatabase<T>(string json);
    T? DeserializeObject<T>(string json);
    T? DeserializeObjectWithType<T>(string json);
    string SerializeObject<T>(T value);
    string SerializeObjectWithType(object? value);
}
