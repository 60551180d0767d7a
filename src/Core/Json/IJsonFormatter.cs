namespace Pallmere.Core.Json;

/// <summary>Writes and reads one type. A formatter keeps no state between calls, so one object serves all documents and threads.</summary>
public interface IJsonFormatter<T>
{
    void Serialize(JsonTokenWriter writer, in T value, CompositeResolver resolver);

    /// <summary>Reads exactly one value, directly into its variable.</summary>
    void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out T value);
}
