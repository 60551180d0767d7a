using System.Globalization;

namespace Pallmere.Game.Clock;

/// <summary>Reads and writes times in the device's preferences.</summary>
internal static class StoredTimes
{
    public static void SetTime(this ILocalPersistenceService store, string key, DateTime time) =>
        store.SetString(key, time.ToString(CultureInfo.InvariantCulture));

    /// <summary>Returns the stored time, or null if there is none or its text isn't a time.</summary>
    public static DateTime? GetTime(this ILocalPersistenceService store, string key, string meaning = "next offer time")
    {
        var text = store.GetString(key, "");
        if (DateTime.TryParse(
            text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time))
        {
            return time;
        }

        if (text != "")
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Main, $"Could not parse {meaning} from string: {text}");
        return null;
    }
}
