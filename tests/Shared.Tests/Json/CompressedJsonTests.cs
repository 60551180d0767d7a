/*
 * Checks the special JSON forms: compressed text, dictionaries as arrays of pairs, the manifest of
 * design data and dictionaries stored as two lists. Each test writes a value and reads it back, or
 * the other way round.
 */
using Newtonsoft.Json;
using Pallmere.Shared.Json;

namespace Pallmere.Shared.Tests.Json;

public class CompressedJsonTests
{
    [Fact]
    public void A_compressed_text_comes_back_whole()
    {
        // The byte order mark, the umlaut and the emoji, a surrogate pair, are characters that a
        // careless decoding would drop or break.
        const string json = "\uFEFF{\"name\":\"Mühle 🌾\"}";
        var compressed = PallmereJsonCompress.CompressJson(json);
        Assert.StartsWith("H4sI", compressed);
        Assert.Equal(json, PallmereJsonCompress.DecompressJson(compressed));
        Assert.Equal("", PallmereJsonCompress.DecompressJson(PallmereJsonCompress.CompressJson("")));
    }

    [Fact]
    public void Dictionaries_may_be_arrays_of_pairs()
    {
        // The resolver is needed for reading too, since Json.NET does not read an array into a
        // dictionary by default.
        var settings = new JsonSerializerSettings { ContractResolver = DictionaryAsArrayResolver.Instance };
        var json = JsonConvert.SerializeObject(new Dictionary<string, int> { ["oats"] = 3 }, settings);
        Assert.Equal("""[{"Key":"oats","Value":3}]""", json);
        Assert.Equal(3, JsonConvert.DeserializeObject<Dictionary<string, int>>(json, settings)!["oats"]);
    }

    [Fact]
    public void A_manifest_names_its_kinds_of_data()
    {
        var manifest = new GameDesignDataManifest { [GameDesignDataType.STAGES_DATA] = [new() { key = "home", fileName = "home.json" }] };
        var json = PallmereJsonConvert.SerializeManifestObject(manifest);
        // The closing quotes leave two spaces before the name, so this checks the indentation as
        // well as the enum key being written by name.
        Assert.Contains("""
              "STAGES_DATA": [
            """.ReplaceLineEndings("\n"), json.ReplaceLineEndings("\n"));
        Assert.Equal("home.json", JsonConvert.DeserializeObject<GameDesignDataManifest>(json)![GameDesignDataType.STAGES_DATA][0].fileName);
    }

    [Fact]
    public void A_dictionary_of_any_keys_is_stored_as_two_lists()
    {
        // Key 10, which is de_DE, comes twice. The later value "c" wins but keeps the first place,
        // so writing gives 10, 14 with "c", "b".
        var languages = JsonConvert.DeserializeObject<SerializableDictionary<Locale, string>>("""{"keys":[10,14,10],"values":["a","b","c"]}""")!;
        Assert.Equal("c", languages.Dictionary[Locale.de_DE]);
        Assert.Equal("""{"keys":[10,14],"values":["c","b"]}""", JsonConvert.SerializeObject(languages));
    }
}
