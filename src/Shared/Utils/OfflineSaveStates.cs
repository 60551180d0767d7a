namespace Pallmere.Shared.Utils;

/// <summary>The names of preferences that may contain a player's state. The save doesn't use them.</summary>
[Spare]
public static class OfflineSaveStates
{
    public const string OfflineSaveStatePlayer = "OfflineSaveState_Player";
    public const string OfflineSaveStateZoneCount = "OfflineSaveState_ZoneCount";
    public const string OfflineSaveStateProceduralzoneCount = "OfflineSaveState_ProceduralZoneCount";
    public const string OfflineSaveStateZonePrefix = "OfflineSaveState_Zone_";
    public const string OfflineSaveStateProceduralZonePrefix = "OfflineSaveState_ProceduralZone_";

    public static bool HasOfflineState() => false;

    public static string LoadPlayerStateFromOfflineState() => Preferences.GetString(OfflineSaveStatePlayer);
}
