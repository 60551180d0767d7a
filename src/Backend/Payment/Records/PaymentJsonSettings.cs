namespace Pallmere.Backend.Payment;

/// <summary>The settings with which records are sent to stores, as JSON with the names of their members.</summary>
public static class PaymentJsonSettings
{
    public static JsonSerializerSettings DefaultSerializerSettings { get; } = new()
    {
        NullValueHandling = NullValueHandling.Ignore, ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };

    internal static string ToJson(object? record) => JsonConvert.SerializeObject(record, DefaultSerializerSettings);

    /// <summary>
    /// Reads a record, or returns null. The reader's own error isn't used, because it quotes the text, which may contain a receipt.
    /// </summary>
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
