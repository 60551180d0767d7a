/*
 * Converts four id types between their objects and an integer key. Reading accepts an integer or
 * an object and reduces both to an int, from which CreateValue builds the requested type. Other
 * tokens, null among them, cause a JsonSerializationException that names the path.
 */
using Newtonsoft.Json;

namespace Shared.JsonConverters;

/// <summary>Writes ids as bare numbers, and reads them as numbers or as objects with a key.</summary>
public sealed class GameIdJsonConverter : JsonConverter
{
    /// <summary>
    /// A new id type has to be added here, in WriteJson and in CreateValue; if it is only listed
    /// here, both directions throw.
    /// </summary>
    private static readonly HashSet<Type> Types = [typeof(EntityId), typeof(EntityReference), typeof(ProcessId), typeof(UnveilGroupId)];

    public override bool CanConvert(Type objectType) => Types.Contains(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value switch
    {
        EntityId id => id.Key,
        ProcessId id => id.Key,
        UnveilGroupId id => id.Key,
        EntityReference id => id.Key,
        _ => throw Illegal(value?.GetType()),
    });

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        CreateValue(objectType, reader.TokenType switch
        {
            JsonToken.Integer => ReadKey(reader),
            JsonToken.StartObject => ReadObject(reader),
            _ => throw Unexpected(reader),
        });

    private static object CreateValue(Type type, int key) =>
        type == typeof(EntityId) ? new EntityId(key)
        : type == typeof(ProcessId) ? new ProcessId(key)
        : type == typeof(UnveilGroupId) ? new UnveilGroupId(key)
        : type == typeof(EntityReference) ? new EntityReference(key)
        : throw Illegal(type);

    /// <summary>Documents without default values leave out a key of 0.</summary>
    private static int ReadObject(JsonReader reader)
    {
        var depth = reader.Depth;
        var key = 0;
        // Names aren't checked, so the last integer before the matching end becomes the key: an
        // object with the single value 7 gives 7, and an empty one gives 0. Comparing depths keeps
        // the end of a nested object from stopping the loop too early.
        while (reader.Read())
        {
            if (reader.TokenType == JsonToken.Integer)
                key = ReadKey(reader);
            else if (reader.TokenType == JsonToken.EndObject && reader.Depth == depth)
                return key;
        }

        throw Unexpected(reader);
    }

    /// <summary>
    /// A long outside the range of int keeps its low 32 bits, so 4294967301 becomes 5. Numbers too
    /// large for a long arrive as another type and throw.
    /// </summary>
    private static int ReadKey(JsonReader reader) => reader.Value switch
    {
        long value => unchecked((int)value),
        int value => value,
        _ => throw Unexpected(reader),
    };

    private static JsonSerializationException Unexpected(JsonReader reader) =>
        new($"Expected an id at \"{reader.Path}\", not {reader.TokenType}.");

    private static JsonSerializationException Illegal(Type? type) => new($"Illegal switch case: {type}");
}
