/*
 * Compares the sets of JSON settings by what they write for one sample and what they accept when
 * reading. The sample holds defaults, nulls, ids and a dictionary, the places where the sets
 * differ. Further tests cover the reading of ids and make sure that neither a chosen layout nor
 * the culture of the system leaks into the output.
 */
using System.Globalization;
using Modules.ZoneSimulation.Ids;
using Newtonsoft.Json;
using Pallmere.Shared.Json;

namespace Pallmere.Shared.Tests.Json;

public class SettingsSetTests
{
    public class Harvest
    {
        public int SeqId;
        /// <summary>
        /// Starts as true, so that a test can tell a value that was reset on reading from one that
        /// was left alone.
        /// </summary>
        public bool IsRipe = true;
        public string? Name;
        public EntityId Field;
        public List<EntityId>? Rows;
        public Dictionary<string, int>? Crops;
    }

    private static readonly Harvest Wheat = new()
    {
        SeqId = 3, IsRipe = false, Field = new EntityId(42), Rows = [new EntityId(1), default], Crops = new() { ["RedOats"] = 5 },
    };

    /// <summary>
    /// The first three forms leave out false and null, use camel case and turn the key RedOats into
    /// redOats. They differ in ids: an object, empty for the default id, or a bare number, 0 for
    /// the default. The manifest writes every member under its own name.
    /// </summary>
    public static TheoryData<string, Func<object?, string>, string> Forms => new()
    {
        {
            "camel case", value => PallmereJsonConvert.SerializeObject(value),
            """{"seqId":3,"field":{"key":42},"rows":[{"key":1},{}],"crops":{"redOats":5}}"""
        },
        {
            "database", value => PallmereJsonConvert.SerializeToDatabase(value),
            """{"seqId":3,"field":42,"rows":[1,0],"crops":{"redOats":5}}"""
        },
        {
            "token", value => PallmereJsonConvert.SerializeToToken(value).ToString(Formatting.None),
            """{"seqId":3,"field":42,"rows":[1,0],"crops":{"redOats":5}}"""
        },
        {
            "manifest", value => PallmereJsonConvert.SerializeManifestObject(value).ReplaceLineEndings("").Replace(" ", ""),
            """{"SeqId":3,"IsRipe":false,"Name":null,"Field":{"Key":42},"Rows":[{"Key":1},{"Key":0}],"Crops":{"RedOats":5}}"""
        },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Each_set_writes_its_own_form(string _, Func<object?, string> write, string json) => Assert.Equal(json, write(Wheat));

    [Fact]
    public void What_is_missing_or_null_is_reset_whatever_the_constructor_set()
    {
        // False is not written, so reading must set a missing member to false. Otherwise the
        // initialiser would turn it into true on the way back.
        Assert.Equal("{}", PallmereJsonConvert.SerializeObject(new Harvest { IsRipe = false }));
        Assert.False(PallmereJsonConvert.DeserializeObject<Harvest>("{}")!.IsRipe);
        // Null for a struct and an unknown member are both accepted here.
        Assert.False(PallmereJsonConvert.DeserializeFromDatabase<Harvest>("""{"NAME":"oats","field":null,"unknown":1}""")!.IsRipe);
    }

    [Fact]
    public void The_layout_asked_for_holds_for_one_call()
    {
        Assert.Contains("\n", PallmereJsonConvert.SerializeObject(Wheat, Formatting.Indented));
        // Must come after the indented call, to show that its layout did not stay in the shared
        // settings.
        Assert.DoesNotContain("\n", PallmereJsonConvert.SerializeObject(Wheat));
    }

    /// <summary>
    /// An id may be a number, an object with its key in either case, or an object that holds such
    /// an object. An empty object gives 0. A number beyond 32 bits keeps its low bits: 4294967299
    /// is 2^32 + 3 and gives 3.
    /// </summary>
    [Theory]
    [InlineData("[17, -1]", 17, -1)]
    [InlineData("""[{"key":3},{"Key":4}]""", 3, 4)]
    [InlineData("""[{"a":{"key":3},"b":"x"},5]""", 3, 5)]
    [InlineData("[{}, 4294967299]", 0, 3)]
    public void Ids_are_read_from_numbers_and_from_objects(string json, params int[] keys)
    {
        Assert.Equal(keys, PallmereJsonConvert.DeserializeFromDatabase<EntityId[]>(json)!.Select(id => id.Key));
        Assert.Equal(keys, PallmereJsonConvert.DeserializeFromDatabase<List<UnveilGroupId>>(json)!.Select(id => id.Key));
    }

    /// <summary>
    /// Null, text and a cut-off document are refused. The last number does not fit into 64 bits, so
    /// it fails where a smaller one would wrap.
    /// </summary>
    [Theory]
    [InlineData("""[null,{"key":3}]""")]
    [InlineData("""["3",{"key":3}]""")]
    [InlineData("""[{"key":3""")]
    [InlineData("[99999999999999999999]")]
    public void What_is_no_id_is_an_error(string json) =>
        Assert.ThrowsAny<JsonException>(() => PallmereJsonConvert.DeserializeFromDatabase<ProcessId[]>(json));

    [Fact]
    public void Numbers_are_written_alike_in_every_country()
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            // German writes 1,5, which in JSON would be two numbers.
            Assert.Equal("[1.5]", PallmereJsonConvert.SerializeObject(new[] { 1.5f }));
        }
        finally
        {
            // Restores the culture even if the assertion fails, so that later tests do not run in
            // German.
            CultureInfo.CurrentCulture = culture;
        }
    }
}
