using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Pallmere.Game.Server;

/// <summary>Reads records that are sent as texts inside an answer. If one of them is invalid, the others are still read.</summary>
internal static class WireText
{
    public static bool TryRead<T>(string? json, Func<string, T?> read, [NotNullWhen(true)] out T? record)
        where T : class
    {
        record = null;
        try
        {
            record = read(json ?? "") ?? throw new JsonSerializationException("It is empty.");
        }
        catch (Exception exception) when (exception is JsonException or InvalidCastException)
        {
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Network, $"Skipped a record of the server: {exception.Message}");
        }
        return record != null;
    }
}
