using System.Reflection;
using System.Text;
using Pallmere.Core.Json;

namespace Pallmere.Core.Tests.Json;

public class PlainValueTests
{
    private enum Crop : byte
    {
        None,
        Wheat,
        Corn = 200,
    }

    [Flags]
    private enum Ground
    {
        Dry = 1,
        Wet = 2,
        Stony = 4,
    }

    public static TheoryData<string, object> Readable => new()
    {
        { "-2147483648", int.MinValue },
        { "18446744073709551615", ulong.MaxValue },
        { "-9223372036854775808", long.MinValue },
        { "00000000000000000000007", 7 },
        { "/* a */ 5 // b", (short)5 },
        { "\uFEFF 5", 5 },
        { "-1.5E3", -1500f },
        { "0.5000000298023224", 0.50000006f },
        { "16777217", 16777216f },
        { "0.1", 0.1 },
        { "123456789012345678901234567890e-10", 12345678901234567890.123456789 },
        { "true", true },
        { """ "\"\\\/\b\f\n\r\t \u00e4\uD83D\uDE00 ö\\" """, "\"\\/\b\f\n\r\t ä😀 ö\\" },
        { "\"raw\u0001\n\"", "raw\u0001\n" },
        { "[1,2 , 3]", new[] { 1, 2, 3 } },
        { "\"Wheat\"", Crop.Wheat },
        { "\"\\u0057heat\"", Crop.Wheat },
        { "200", Crop.Corn },
        { "7", (Crop)7 },
        { "\" 200 \"", Crop.Corn },
        { "\"Wet, Stony\"", Ground.Wet | Ground.Stony },
        { "\"2024\"", new DateTime(2024, 1, 1) },
        { "\"2024-05\"", new DateTime(2024, 5, 1) },
        { "\"2024-05-06\"", new DateTime(2024, 5, 6) },
        { "\"2024-05-06T07:08:09\"", new DateTime(2024, 5, 6, 7, 8, 9) },
        { "\"2024-05-06T07:08:09.05\"", new DateTime(2024, 5, 6, 7, 8, 9, 50) },
        { "\"2024-05-06T07:08:09.12345678Z\"", new DateTime(2024, 5, 6, 7, 8, 9, DateTimeKind.Utc).AddTicks(1234567) },
        { "\"2024-05-06T07:08:09+05:30\"", new DateTime(2024, 5, 6, 1, 38, 9, DateTimeKind.Utc).ToLocalTime() },
        { "\"-1.00:30:00.05\"", -new TimeSpan(1, 0, 30, 0, 50) },
    };

    public static TheoryData<object, string> Writable => new()
    {
        { 1f, "1" },
        { 0.25, "0.25" },
        { 0.0001, "0.0001" },
        { 0.00001, "1E-5" },
        { -0.00012f, "-0.00012" },
        { 123456789012345d, "123456789012345" },
        { 1e14, "100000000000000" },
        { 1e15, "1E+15" },
        { -1.25e-7, "-1.25E-7" },
        { float.MaxValue, "3.4028235E+38" },
        { -0.0, "0" },
        { "\u0001\n\"\\/ä", """ "\u0001\n\"\\/ä" """.Trim() },
        { Crop.Wheat, "\"Wheat\"" },
        { (Crop)7, "\"7\"" },
        { new DateTime(2024, 5, 6, 7, 8, 9, 50), "\"2024-05-06T07:08:09.0500000\"" },
        { new DateTime(987, 1, 2, 3, 4, 5, DateTimeKind.Utc), "\"0987-01-02T03:04:05Z\"" },
        { new TimeSpan(1, 0, 30, 0), "\"1.00:30:00\"" },
        { TimeSpan.FromMilliseconds(-50), "\"-00:00:00.0500000\"" },
        { Array.Empty<int>(), "[]" },
    };

    public static TheoryData<Type, string, string> Refused => new()
    {
        { typeof(int), "2147483648", "overflows" },
        { typeof(ulong), "18446744073709551616", "overflows" },
        { typeof(long), "9223372036854775808", "overflows" },
        { typeof(double), "1e999", "overflows" },
        { typeof(int), " \"5\"", "expected:'Number Token', actual:'\"', at offset:1" },
        { typeof(uint), "-5", "expected:'Number Token', actual:'-', at offset:0" },
        { typeof(float), "null", "Number Token" },
        { typeof(int[]), "[5.0]", "expected:',', actual:'.', at offset:2" },
        { typeof(int[]), "[1,]", "Number Token" },
        { typeof(bool), "1", "expected:'true | false'" },
        { typeof(string), "5", "expected:'String Begin Token'" },
        { typeof(string), "\"open\\\"", "expected:'String End Token', actual:'end of text', at offset:7" },
        { typeof(string), "\"\\x\"", "Bad JSON escape." },
        { typeof(string), "\"\\u00g0\"", "Invalid Characterg" },
        { typeof(string), "nil", "expected:'null'" },
        { typeof(string), "/* open", "Can not find end token of multi line comment(*/)." },
        { typeof(string), "// open", "Can not find end token of single line comment(\r or \n)." },
        { typeof(Crop), "null", "Can't parse JSON to Enum format." },
        { typeof(Crop), "\"wheat\"", "'wheat' is no value of Crop" },
        { typeof(Crop), "256", "overflows" },
        { typeof(DateTime), "\"2024-02-30\"", "invalid datetime format. value:2024-02-30" },
        { typeof(DateTime), "\"2024-05-06 07:08:09\"", "invalid datetime format. value:2024-05-06 07:08:09" },
        { typeof(DateTime), "null", "String Begin Token" },
        { typeof(TimeSpan), "\"10\"", "invalid datetime format. value:10" },
    };

    [Theory, MemberData(nameof(Readable))]
    public void Accepted_forms_read_as_their_value<T>(string json, T expected)
    {
        var value = StreamingJson.Deserialize<T>(Encoding.UTF8.GetBytes(json));

        Assert.Equal(expected, value);
        if (value is DateTime time)
            Assert.Equal(((DateTime)(object)expected!).Kind, time.Kind);
    }

    [Theory, MemberData(nameof(Writable))]
    public void Values_have_one_written_form_and_read_back<T>(T value, string json)
    {
        var written = StreamingJson.Serialize(value);

        Assert.Equal(json, Encoding.UTF8.GetString(written));
        Assert.Equal(value, StreamingJson.Deserialize<T>(written));
    }

    [Theory, MemberData(nameof(Refused))]
    public void Refusals_say_what_was_expected_and_where(Type type, string json, string message)
    {
        var read = typeof(StreamingJson).GetMethod(nameof(StreamingJson.Deserialize), [typeof(string)])!.MakeGenericMethod(type);

        var failure = Assert.Throws<JsonFormatException>(() => read.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [json], null));
        Assert.Contains(message, failure.Message);
    }
}
