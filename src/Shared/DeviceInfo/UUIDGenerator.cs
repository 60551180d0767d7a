namespace Shared.Utils;

/// <summary>Identifies this installation until the player deletes the preferences.</summary>
public static class UUIDGenerator
{
    /// <summary>
    /// Saved ids are found under this text, so changing it would give existing installations a new
    /// id.
    /// </summary>
    public const string UUIDKey = "NotificationsUUIDPlayerPrefsKey";

    private static string _cachedInstallId = "";

    public static string LoadOrCreateUUID()
    {
        if (_cachedInstallId == "")
            _cachedInstallId = Preferences.GetString(UUIDKey);
        if (_cachedInstallId == "")
        {
            // Saved at once, because an id that was only kept in memory would be different after
            // the next start.
            _cachedInstallId = StringUtils.Random();
            Preferences.SetString(UUIDKey, _cachedInstallId);
            Preferences.Save();
        }

        return _cachedInstallId;
    }
}
