namespace Pallmere.Core.Json;

/// <summary>A JSON object with one member for each entry. Only texts and enumerations can be its keys.</summary>
public sealed class DictionaryFormatter<TKey, TValue> : IJsonFormatter<Dictionary<TKey, TValue>?>
    where TKey : notnull
{
    public void Serialize(JsonTokenWriter writer, in Dictionary<TKey, TValue>? value, CompositeResolver resolver)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        RequireKeyForm();
        var separator = "{"u8;
        foreach (var (key, entry) in value)
        {
            writer.WriteRaw(separator);
            resolver.Serialize(writer, key);
            writer.WriteRaw(":"u8);
            resolver.Serialize(writer, entry);
            separator = ","u8;
        }

        writer.WriteRaw(separator is [(byte)'{'] ? "{}"u8 : "}"u8);
    }

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out Dictionary<TKey, TValue>? value)
    {
        value = null;
        if (reader.ReadIsNull())
            return;

        RequireKeyForm();
        reader.Read('{');
        value = [];
        for (var count = 0; reader.ReadElement('}', ref count);)
        {
            reader.RequireText();
            resolver.Deserialize(ref reader, out TKey key);
            reader.Read(':');
            resolver.Deserialize(ref reader, out TValue entry);
            if (!value.TryAdd(key, entry))
                throw new JsonFormatException($"the key '{key}' is there twice");
        }
    }

    private static void RequireKeyForm()
    {
        if (typeof(TKey) != typeof(string) && !typeof(TKey).IsEnum)
            throw new JsonFormatException($"{typeof(TKey)} does not support dictionary key deserialize.");
    }
}
