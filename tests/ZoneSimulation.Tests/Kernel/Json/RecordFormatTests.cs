/*
 * Guards the JSON format of stored records. The types known to the generated resolver are indexed
 * by their C# names and compared with two lists on disk, which give the expected records with
 * their keys and the expected collections. Tests then pick a type by name, and Call turns that
 * name into a generic call of CheckRoundTrip or Rewrite. Both go through Write and Read, which use
 * the same composite resolver, so a change to that resolver affects nearly every test here.
 */
using System.Reflection;
using System.Text;
using Modules.ZoneSimulation.Json;
using Newtonsoft.Json;
using Pallmere.Core.Json;

namespace Pallmere.ZoneSimulation.Tests.Json;

public class RecordFormatTests
{
    private static readonly CompositeResolver Formats =
        new(Utf8GeneratedResolver.Instance, EnumResolver.Instance, BuiltInResolver.Instance);

    /// <summary>
    /// The names serve as keys, so two types for which NameOf gives the same text would make
    /// ToDictionary throw and fail the whole class.
    /// </summary>
    private static readonly Dictionary<string, Type> Types = Utf8GeneratedResolverGetFormatterHelper.Types.ToDictionary(NameOf);

    /// <summary>
    /// The path is relative, so the file has to be present below the working directory of the test
    /// run.
    /// </summary>
    private static readonly Dictionary<string, RecordFormat> Records =
        JsonConvert.DeserializeObject<Dictionary<string, RecordFormat>>(File.ReadAllText("Kernel/Json/record-keys.json"))!;

    public static TheoryData<string> RecordNames => [.. Records.Keys];

    /// <summary>
    /// Abstract types, which by reflection include interfaces, are left out because SampleValues
    /// makes null for them or cannot construct them. ZoneContainer is left out because writing it
    /// throws.
    /// </summary>
    public static TheoryData<string> ReadableTypes =>
        [.. Types.Values.Where(type => !type.IsAbstract && type != typeof(ZoneContainer)).Select(NameOf)];

    [Fact]
    public void The_resolver_knows_the_records_and_their_collections()
    {
        string[] expected = [.. Records.Keys, .. File.ReadLines("Kernel/Json/collections.txt")];

        // The comparison runs in both directions: a type missing from the lists is a new format to
        // record, while a listed name missing from the resolver means stored data can no longer be
        // read.
        AssertNone(Types.Keys.Except(expected), "Add these to record-keys.json, and lists of them to collections.txt");
        AssertNone(expected.Except(Types.Keys), "The code can no longer read these, which saves and designs may contain");
    }

    [Theory, MemberData(nameof(RecordNames))]
    public void Keys_stand_in_the_order_that_stored_documents_have(string record)
    {
        var formatter = Utf8GeneratedResolverGetFormatterHelper.GetFormatter(Types[record])!;
        // The member table is a private field found by its name, so renaming _members in the
        // formatters breaks this test at run time and not at compile time.
        var table = formatter.GetType().GetField("_members", BindingFlags.NonPublic | BindingFlags.Instance)!;
        var members = (MemberTable)table.GetValue(formatter)!;
        var texts = Enumerable.Range(0, members.Count).Select(member => Encoding.UTF8.GetString(members.TextBefore(member)));
        // The text before a member holds one separator, the quoted key and a colon. Cutting two
        // characters from both ends turns ,"Key": into Key.
        string[] keys = [.. texts.Select(static text => text[2..^2])];

        // Lost keys are reported before the order is compared, because they mean lost data. The
        // second check then catches new or moved keys and prints the array to paste into the list.
        AssertNone(Records[record].Keys.Except(keys), $"{record} loses what saves and designs contain under these keys");
        Assert.True(
            keys.SequenceEqual(Records[record].Keys),
            $"Write these keys of {record} into record-keys.json: {JsonConvert.SerializeObject(keys)}");
        Assert.Equal(Records[record].Kind, KindOf(Types[record]));
    }

    /// <summary>
    /// The fixed seed makes a failing sample come back the same in the next run.
    /// </summary>
    [Theory, MemberData(nameof(ReadableTypes))]
    public void Filled_records_read_back_equal(string type) =>
        Call<object>(nameof(CheckRoundTrip), type, new SampleValues(seed: 7).Make(Types[type])!);

    [Fact]
    public void Empty_value_records_read_back_equal()
    {
        // A pity setting is named after its first reward type, so it always has one.
        var records = Records.Keys.Where(name => Types[name].IsValueType && Types[name] != typeof(ZonePitySetting));

        // Activator gives a struct without any member filled in, so null references and zero
        // values are written and read as well.
        Assert.All(records, name => Call<object>(nameof(CheckRoundTrip), name, Activator.CreateInstance(Types[name])!));
    }

    /// <summary>The special rules of single records: the text that is read, and a part of the text that is written afterwards.</summary>
    public static TheoryData<string, string, string> Particulars => new()
    {
        { "BoardCell", """{"IsOccupied":true}""", """{"IsOccupied":false,"Entity":{"Key":0}""" },
        { "ZoneRandomNumberGenerator.ZoneRandomState", """{"Seed1":5}""", """{"Seed0":9223372036854775808,"Seed1":5}""" },
        { "RequiredForArchetype", """{"TypeId":{"any":[]},"IsOptional":true}""", """IsOptional":true,"TypeId":null}""" },
        { "ZoneGuildConfig", "{}", """{"MaxGuildChatMessageLength":630,""" },
        { "ZoneMergeTwoProducerConfig", "{}", """ShuffleBagEntries":[],""" },
        { "ZoneLevelBasedAmountConfig", """{"KeyId":{"Key":7}}""", """Id":{"Key":0}""" },
        { "ZoneBoatOrderConfig", """{"KeyId":{"Key":7}}""", """OrderId":{"Key":7}""" },
        { "ZoneEventMerchantCategoryOfferConfig", """{"KeyId":{"Key":7}}""", """EventId":{"Key":7}""" },
        { "ZonePiggyBankConfig", """{"EnergyMaximum":4,"MaximumAmount":7,"OfferId":"a"}""", """EnergyMaximum":4,"PayoutEnergyPercentage":0,"ShopOfferId":"a"}""" },
        { "ZoneQuestsConfig", """{"ContainerId":{"Key":7}}""", """{"ContainerId":{"Key":7},"StageId":{"Key":7},"QuestName":null""" },
    };

    /// <summary>
    /// The written text is matched as a fragment, so a row can pin one computed member or default
    /// without listing the rest of the record.
    /// </summary>
    [Theory, MemberData(nameof(Particulars))]
    public void Computed_members_and_defaults_hold(string record, string read, string written) =>
        Assert.Contains(written, Call<string>(nameof(Rewrite), record, read));

    [Fact]
    public void A_container_is_never_written_but_reads_without_its_config()
    {
        var container = Read<ZoneContainer>("{}");

        Assert.Contains("ZoneConfigContainer is not registered", Assert.Throws<JsonFormatException>(() => Write(container)).Message);
        // Leaving Config out is accepted, but naming it fails even when its value is null.
        Assert.Throws<JsonFormatException>(() => Read<ZoneContainer>("""{"Config":null}"""));
    }

    private static void AssertNone(IEnumerable<string> types, string problem) =>
        Assert.True(!types.Any(), $"{problem}: {string.Join(", ", types)}");

    private static string Rewrite<T>(string json) => Write(Read<T>(json));

    /// <summary>
    /// Values are compared by their JSON text, so records need no equality of their own. The second
    /// comparison has Newtonsoft read the same text, which shows that both readers understand it
    /// alike.
    /// </summary>
    private static void CheckRoundTrip<T>(T value)
    {
        var json = Write(value);

        Assert.Equal(json, Write(Read<T>(json)));
        Assert.Equal(json, Write(JsonConvert.DeserializeObject<T>(json)!));
    }

    /// <summary>
    /// The type is known only by name at run time, so the generic method is closed by reflection.
    /// DoNotWrapExceptions lets a failed assertion or a JsonFormatException reach the test as
    /// itself and not inside a TargetInvocationException.
    /// </summary>
    private static TResult Call<TResult>(string method, string type, params object[] arguments) =>
        (TResult)typeof(RecordFormatTests).GetMethod(method, BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(Types[type]).Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;

    private static string Write<T>(T value)
    {
        var writer = new JsonTokenWriter();
        Formats.Serialize(writer, value);
        return Encoding.UTF8.GetString(writer.Written);
    }

    private static T Read<T>(string json)
    {
        var reader = new JsonTokenReader(Encoding.UTF8.GetBytes(json));
        Formats.Deserialize(ref reader, out T value);
        return value;
    }

    private static string KindOf(Type type) =>
        type.IsValueType ? "value" : type.IsInterface ? "interface" : type.IsAbstract ? "abstract" : "class";

    /// <summary>Returns the name of a type as it is written in C#, without namespaces.</summary>
    private static string NameOf(Type type)
    {
        if (type.IsArray)
            return NameOf(type.GetElementType()!) + "[]";
        // The arity suffix is cut off and the arguments are named recursively, so a dictionary
        // from string to int[] becomes "Dictionary<string, int[]>". Generic types are handled
        // before nested ones, so a nested generic type appears without its outer type.
        if (type.IsGenericType)
            return $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GenericTypeArguments.Select(NameOf))}>";
        if (type.DeclaringType is { } outer)
            return $"{outer.Name}.{type.Name}";

        return type.Name switch { "Int32" => "int", "Single" => "float", "Boolean" => "bool", "String" => "string", var name => name };
    }

    /// <summary>
    /// Kind holds one of the four words that KindOf returns, and the order of Keys matters.
    /// </summary>
    private sealed record RecordFormat(string Kind, string[] Keys);
}
