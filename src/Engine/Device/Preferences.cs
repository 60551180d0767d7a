using System.Globalization;
using System.Text.Json;

namespace Pallmere.Engine.Device;

/// <summary>
/// Small values that are kept by name between runs, in one file. Asking for a value as another type than it was stored returns the default.
/// </summary>
public static class Preferences
{
    // Each value is stored as text with its type in front, so that every float is read back exactly.
    private const char Int = 'i';
    private const char Float = 'f';
    private const char Text = 't';

    // Each attempt already waits half a second for another program to close the file.
    private const int AttemptsToRead = 6;

    private static Dictionary<string, string>? _values;
    private static bool _isChanged;
    private static bool _isUnread;

    /// <summary>
    /// Whether the file exists but couldn't be opened. Until the next start, the usual settings are used and the file is left as it is.
    /// </summary>
    public static bool AreUnread => Values != null && _isUnread;

    private static Dictionary<string, string> Values => _values ??= Load();

    private static string FilePath => Path.Combine(DataFolder.Path, "preferences.json");

    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(Find(key, Int), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        float.TryParse(Find(key, Float), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static string GetString(string key, string otherwise = "") => Find(key, Text) ?? otherwise;

    public static void SetInt(string key, int value) => Set(key, Int + value.ToString(CultureInfo.InvariantCulture));

    public static void SetFloat(string key, float value) => Set(key, Float + value.ToString("R", CultureInfo.InvariantCulture));

    public static void SetString(string key, string value) => Set(key, Text + value);

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => _isChanged |= Values.Remove(key);

    /// <summary>
    /// Writes all values at once. Without this call, changes are written when the program goes to the background or ends.
    /// </summary>
    /// <returns>Whether all values are on the disk.</returns>
    public static bool Save()
    {
        if (!_isChanged)
            return true;
        if (_isUnread)
            return false;
        try
        {
            SafeFile.Write(FilePath, static stream => JsonSerializer.Serialize(stream, Values));
            _isChanged = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk must not end the game. The next save tries again.
            Log.Warning($"The preferences can't be saved: {exception.Message}");
        }

        return !_isChanged;
    }

    internal static void Forget()
    {
        _values = null;
        _isChanged = false;
        _isUnread = false;
    }

    private static Dictionary<string, string> Load()
    {
        for (var attempt = 1;; attempt++)
        {
            try
            {
                return SafeFile.Read(FilePath, Parse) ?? [];
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (SafeFile.IsHeld(exception) && attempt < AttemptsToRead)
                    continue;
                Log.Warning($"The preferences can't be opened: {exception.Message}");
                _isUnread = true;
                return [];
            }
        }
    }

    private static Dictionary<string, string>? Parse(Stream stream) =>
        JsonSerializer.Deserialize<Dictionary<string, string?>>(stream)?
            .Where(static pair => pair.Value != null).ToDictionary(static pair => pair.Key, static pair => pair.Value!);

    private static string? Find(string key, char kind) =>
        Values.TryGetValue(key, out var value) && value.StartsWith(kind) ? value[1..] : null;

    private static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value)
            return;
        Values[key] = value;
        _isChanged = true;
    }
}
