using System.Globalization;
using Newtonsoft.Json;
using Pallmere.Core.Json;

namespace Pallmere.Shared.Json;

public static partial class PallmereJsonConvert
{
    public const JsonParserType FallbackParser = JsonParserType.Standard;

    public enum JsonParserType
    {
        /// <summary>The general reader, with names in camel case.</summary>
        Standard,

        /// <summary>The generated formats, which are quicker and need the exact names.</summary>
        Generated,
    }

    /// <param name="useFallbackOnError">What the generated formats can't read is then read once more by the general reader.</param>
    public static T? DeserializeObject<T>(
        string json, JsonParserType parser = JsonParserType.Standard, bool useFallbackOnError = false) => parser switch
        {
            JsonParserType.Standard => (T?)DeserializeObject(json, typeof(T)),
            JsonParserType.Generated => ReadGenerated(
                () => StreamingJson.Deserialize<T>(json),
                useFallbackOnError ? () => DeserializeObject<T>(json, FallbackParser) : null),
            _ => throw new NotImplementedException($"Json parser {parser} is not implemented"),
        };

    /// <summary>
    /// Reads the stream and closes it. Here, the general reader ignores the case of names and keeps values that constructors have set.
    /// </summary>
    public static T? DeserializeObjectStreamed<T>(Stream stream, JsonParserType parser, bool useFallbackOnError)
    {
        using (stream)
        {
            switch (parser)
            {
                case JsonParserType.Standard:
                    return ReadStream<T>(stream);
                case JsonParserType.Generated:
                    var document = new MemoryStream();
                    stream.CopyTo(document);
                    var bytes = document.ToArray();
                    return ReadGenerated(
                        () => StreamingJson.Deserialize<T>(bytes), useFallbackOnError ? () => ReadStream<T>(new MemoryStream(bytes)) : null);
                default:
                    throw new NotImplementedException();
            }
        }
    }

    public static T? DeserializeObjectStreamed<T>(string path, JsonParserType parser, bool useFallbackOnError) =>
        DeserializeObjectStreamed<T>(File.OpenRead(path), parser, useFallbackOnError);

    public static object? DeserializeObject(string value, Type type) => Read(value, type, CamelCaseSerializer);

    public static T? DeserializeFromDatabase<T>(string value) => (T?)Read(value, typeof(T), DatabaseSerializer);

    public static T? DeserializeObjectWithType<T>(string json) => (T?)DeserializeObjectWithType(json, typeof(T));

    /// <summary>Unknown members cause an error, unless the type belongs to this module.</summary>
    public static object? DeserializeObjectWithType(string value, Type type) =>
        Read(value, type, type.Assembly == typeof(PallmereJsonConvert).Assembly ? TypeNameSerializer : ZoneSimulationTypeSerializer);

    public static T SwitchCultureAndPerform<T>(Func<T> deserializer)
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = EnglishCulture;
        try
        {
            return deserializer();
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    private static T? ReadGenerated<T>(Func<T> read, Func<T?>? readAgain)
    {
        try
        {
            return SwitchCultureAndPerform(read);
        }
        catch (Exception) when (readAgain != null)
        {
            // The general reader returns null for an empty text, which would hide the error.
            if (readAgain() is { } value)
                return value;
            throw;
        }
    }

    private static T? ReadStream<T>(Stream stream)
    {
        using var reader = new JsonTextReader(new StreamReader(stream));
        return JsonSerializer.Create().Deserialize<T>(reader);
    }

    private static object? Read(string json, Type type, JsonSerializer serializer)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        return serializer.Deserialize(reader, type);
    }
}
