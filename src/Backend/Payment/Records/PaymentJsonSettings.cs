namespace Pallmere.Backend.Payment;

/// <summary>Records cross to the stores as JSON, under the names of their members.</summary>
public static class PaymentJsonSettings
{
    public static JsonSerializerSettings DefaultSerializerSettings { get; } = new()
    {
        NullValueHandling = NullValueHandling.Ignore, ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };

    internal static string ToJson(object? record) => JsonConvert.SerializeObject(record, DefaultSerializerSettings);

    /// <summary>Null for a text that is no such record. The reader's own complaint would quote it, and it may hold a receipt.</summary>
    internal static T? Read<T>(string? json)
        where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(json ?? "", DefaultSerializerSettings);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
