/*
 * Holds the settings, the shared serializers made from them and the methods that write; the
 * methods that read use the same serializers. The writers of strings all end in
 * SerializeObjectInternal and differ only in the serializer and formatting they hand over, while
 * SerializeToToken fills a token tree instead. A text should be read with the serializer that
 * wrote it, since names, ids and type information differ between the forms.
 */
using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Shared.JsonConverters;

namespace Pallmere.Shared.Json;

/// <summary>
/// Converts records to JSON and back. There are five sets of settings, and saves, the server or the design tools rely on the form that each
/// one writes.
/// </summary>
public static partial class PallmereJsonConvert
{
    /// <summary>
    /// Nulls and default values such as 0 and false are left out. Dictionary keys and names set by
    /// attributes are changed as well, so a key "Gold" is written as "gold".
    /// </summary>
    public static readonly JsonSerializerSettings CamelCaseSettings = CreateCamelCase();
    public static readonly JsonSerializerSettings DatabaseSettings = CreateCamelCase(new GameIdJsonConverter());
    public static readonly JsonSerializerSettings ManifestSettings = new() { Formatting = Formatting.Indented };

    public static readonly JsonSerializerSettings TypeNamesSettings = new()
    {
        TypeNameHandling = TypeNameHandling.Objects,
        SerializationBinder = new PallmereSerializationBinder(),
    };

    /// <summary>
    /// Here a member that the type doesn't have causes an error instead of being skipped, and type
    /// names are looked up in another module than above.
    /// </summary>
    public static readonly JsonSerializerSettings ZoneSimulationTypeNamesSettings = new()
    {
        TypeNameHandling = TypeNameHandling.Objects,
        SerializationBinder = new PallmereZoneSimulationSerializationBinder(),
        MissingMemberHandling = MissingMemberHandling.Error,
    };

    /// <summary>
    /// Static fields are initialised from top to bottom, so the settings must stay above the
    /// serializers. Otherwise Create would receive null and quietly use default settings. It also
    /// copies the values, so changing the settings later has no effect on these objects.
    /// </summary>
    public static readonly JsonSerializer CamelCaseSerializer = JsonSerializer.Create(CamelCaseSettings);
    public static readonly JsonSerializer DatabaseSerializer = JsonSerializer.Create(DatabaseSettings);
    public static readonly JsonSerializer TypeNameSerializer = JsonSerializer.Create(TypeNamesSettings);
    public static readonly JsonSerializer ZoneSimulationTypeSerializer = JsonSerializer.Create(ZoneSimulationTypeNamesSettings);
    public static readonly JsonSerializer ManifestSerializer = JsonSerializer.Create(ManifestSettings);

    /// <summary>
    /// Used while the generated formats are read. Without user overrides, a decimal separator that
    /// was changed on the machine can't affect the result.
    /// </summary>
    private static readonly CultureInfo EnglishCulture = new("en", useUserOverride: false);

    /// <summary>
    /// A null value gives the text "null", not a null reference.
    /// </summary>
    public static string SerializeObject(object? value, Type? type = null) => SerializeObjectInternal(value, type, CamelCaseSerializer);

    public static string SerializeObject(object? value, Formatting formatting) => SerializeObject(value, null, formatting);

    public static string SerializeObject(object? value, Type? type, Formatting formatting) =>
        SerializeObjectInternal(value, type, CamelCaseSerializer, formatting);

    /// <summary>Writes ids as plain numbers.</summary>
    public static string SerializeToDatabase(object? value, Type? type = null) => SerializeObjectInternal(value, type, DatabaseSerializer);

    /// <summary>
    /// Uses the database form without going through a string. Even a null value writes a token, so
    /// Token is set once Serialize returns.
    /// </summary>
    public static JToken SerializeToToken(object? value, Type? type = null)
    {
        using var writer = new JTokenWriter();
        DatabaseSerializer.Serialize(writer, value, type);
        return writer.Token!;
    }

    /// <summary>Writes the type of each object. Dictionaries can't be read back from this form.</summary>
    public static string SerializeObjectWithType(object? value) => SerializeObjectInternal(value, null, TypeNameSerializer);

    public static string SerializeManifestObject(object? value) => SerializeObjectInternal(value, null, ManifestSerializer);

    private static string SerializeObjectInternal(object? value, Type? type, JsonSerializer jsonSerializer, Formatting? formatting = null)
    {
        using var text = new StringWriter(new StringBuilder(256), CultureInfo.InvariantCulture);
        // Without an explicit formatting the serializer's own applies: indented for manifests, a
        // single line for the others. The writer is closed before the text is taken, so nothing is
        // left in it.
        using (var writer = new JsonTextWriter(text) { Formatting = formatting ?? jsonSerializer.Formatting })
            jsonSerializer.Serialize(writer, value, type);
        return text.ToString();
    }

    // A member that is missing from such a text is reset, even if the record's constructor has set it.
    private static JsonSerializerSettings CreateCamelCase(params JsonConverter[] converters) => new()
    {
        ContractResolver = new DefaultContractResolver
        {
            NamingStrategy = new CamelCaseNamingStrategy(processDictionaryKeys: true, overrideSpecifiedNames: true),
        },
        NullValueHandling = NullValueHandling.Ignore,
        DefaultValueHandling = DefaultValueHandling.IgnoreAndPopulate,
        Converters = converters,
    };
}
