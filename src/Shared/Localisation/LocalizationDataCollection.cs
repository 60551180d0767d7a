using Pallmere.Core.Json;

namespace Com.Tarvosk.Core.Frontend.Localization;

public sealed class LocalizationDataItem
{
    public string ClassPath = "";

    /// <summary>
    /// The forms of the text: the first one for 0 and 1, the second for 2, and so on. The last one is used for all higher counts.
    /// </summary>
    public string[] Values = [];

    /// <summary>The form for a count, or null when the text has no forms.</summary>
    public string? FormFor(int pluralCount) => Values.ElementAtOrDefault(pluralCount < 2 ? 0 : Math.Min(pluralCount, Values.Length) - 1);
}

/// <summary>All texts of one language.</summary>
public sealed class LocalizationDataCollection : ConfiguredAsset
{
    private readonly SerializableDictionary<string, LocalizationDataItem> _localisationDictionary = new();

    public SerializableDictionary<string, LocalizationDataItem> DataItems => _localisationDictionary;

    /// <summary>Reads a JSON object whose members are texts, or arrays with the forms of a text.</summary>
    public static LocalizationDataCollection Read(ReadOnlySpan<byte> document)
    {
        var texts = new LocalizationDataCollection();
        var reader = new JsonTokenReader(document);
        reader.Read('{');
        for (var count = 0; reader.ReadElement('}', ref count);)
        {
            var key = reader.ReadString()!;
            reader.Read(':');
            if (!texts.DataItems.Dictionary.TryAdd(key, new LocalizationDataItem { Values = ReadForms(ref reader) }))
                throw new JsonFormatException($"There are two texts for \"{key}\".");
        }

        return texts;
    }

    public bool ContainsKey(string key) => DataItems.Dictionary.ContainsKey(key);

    public LocalizationDataItem? GetItem(string key) => DataItems.Dictionary.GetValueOrDefault(key);

    public void SetKey(string key, LocalizationDataItem item) => DataItems.Dictionary[key] = item;

    private static string[] ReadForms(ref JsonTokenReader reader)
    {
        if (reader.PeekToken() == '"')
            return [reader.ReadString()!];

        var forms = new List<string>();
        reader.Read('[');
        for (var count = 0; reader.ReadElement(']', ref count);)
            forms.Add(reader.ReadString()!);
        return [.. forms];
    }
}
