using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>A dictionary that is stored as two arrays of equal length, so that its keys can have any type.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SerializableDictionary<K, V>
    where K : notnull
{
    [JsonProperty]
    private K[]? keys;

    [JsonProperty]
    private V[]? values;

    public Dictionary<K, V> Dictionary { get; private set; } = [];

    [OnSerializing]
    private void Store(StreamingContext context)
    {
        keys = [.. Dictionary.Keys];
        values = [.. Dictionary.Values];
    }

    [OnDeserialized]
    private void Restore(StreamingContext context)
    {
        Dictionary = new Dictionary<K, V>(keys!.Length);
        for (var i = 0; i < keys.Length; i++)
            Dictionary[keys[i]] = values![i];
        keys = null;
        values = null;
    }
}
