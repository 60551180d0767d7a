/*
 * Makes the static PallmereJsonConvert available as a service, passing each call straight on and
 * keeping no state.
 */
namespace Pallmere.Game.Simulation;

/// <inheritdoc cref="IJsonSerializer"/>
public sealed class JsonSerializerService : BaseService, IJsonSerializer
{
    public T? DeserializeFromDatabase<T>(string json) => PallmereJsonConvert.DeserializeFromDatabase<T>(json);

    public T? DeserializeObject<T>(string json) => PallmereJsonConvert.DeserializeObject<T>(json);

    public T? DeserializeObjectWithType<T>(string json) => PallmereJsonConvert.DeserializeObjectWithType<T>(json);

    /// <summary>
    /// Passes the declared type T, not the runtime type: a value held as a base type is handed over
    /// as that base.
    /// </summary>
    public string SerializeObject<T>(T value) => PallmereJsonConvert.SerializeObject(value, typeof(T));

    public string SerializeObjectWithType(object? value) => PallmereJsonConvert.SerializeObjectWithType(value);
}
