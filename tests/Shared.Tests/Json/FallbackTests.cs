/*
 * Checks reading with the generated formats and the fallback for what they refuse. One theory runs
 * the same texts through a string, a stream and a file, because each source has to be read from
 * its start again when the fallback takes over.
 */
using System.Globalization;
using System.Text;
using Modules.ZoneSimulation.Data;
using Pallmere.Shared.Json;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Shared.Tests.Json;

public class FallbackTests
{
    /// <summary>
    /// The formats must be registered before any read with the generated parser. Doing so for every
    /// test is harmless, since a second call keeps the resolver.
    /// </summary>
    public FallbackTests() => GeneratedJsonInitializer.InitializeGeneratedResolver();

    /// <summary>
    /// The first value only labels the case; the second reads a text, with or without the fallback.
    /// </summary>
    public static TheoryData<string, Func<string, bool, ZoneIntData>> Sources => new()
    {
        { "text", (json, usesFallback) => DeserializeObject<ZoneIntData>(json, JsonParserType.Generated, usesFallback) },
        { "stream", (json, usesFallback) => DeserializeObjectStreamed<ZoneIntData>(Stream(json), JsonParserType.Generated, usesFallback) },
        { "file", ReadFile },
    };

    [Theory]
    [MemberData(nameof(Sources))]
    public void What_the_generated_formats_refuse_is_read_again_from_its_start(string _, Func<string, bool, ZoneIntData> read)
    {
        var culture = CultureInfo.CurrentCulture;
        Assert.Equal(3, read("""{"Value":3}""", false).Value);
        // A number in quotes is refused by the generated format. With the fallback it becomes 3,
        // without it the exception reaches the caller.
        Assert.Equal(3, read("""{"Value":"3"}""", true).Value);
        Assert.Throws<JsonFormatException>(() => read("""{"Value":"3"}""", false));
        Assert.Same(culture, CultureInfo.CurrentCulture);
    }

    [Fact]
    public void An_empty_document_is_no_success() =>
        Assert.Throws<JsonFormatException>(() => DeserializeObjectStreamed<int[]>(Stream(""), JsonParserType.Generated, true));

    [Fact]
    public void An_unknown_parser_is_named()
    {
        // The enum has no name for 2, so the message shows the number.
        var error = Assert.Throws<NotImplementedException>(() => DeserializeObject<int>("1", (JsonParserType)2));
        Assert.Equal("Json parser 2 is not implemented", error.Message);
    }

    private static MemoryStream Stream(string json) => new(Encoding.UTF8.GetBytes(json));

    private static ZoneIntData ReadFile(string json, bool usesFallback)
    {
        var path = Path.GetTempFileName();
        File.WriteAllText(path, json);
        try
        {
            return DeserializeObjectStreamed<ZoneIntData>(path, JsonParserType.Generated, usesFallback);
        }
        finally
        {
            // Runs when the read throws too, as one of the reads above is meant to.
            File.Delete(path);
        }
    }
}
