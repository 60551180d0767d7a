namespace Pallmere.Shared.Utils;

public static class BuildDefineConstants
{
    public static PlatformKind TargetPlatform => Platform.Current;
}

public static class MemoryUtils
{
    public const long MegaByteInBytes = 1048576;

    /// <summary>The size of the managed heap, including garbage.</summary>
    public static int MemoryUsageInMb() => (int)(GC.GetTotalMemory(forceFullCollection: false) / MegaByteInBytes);
}

public static class AndroidUtils
{
    public const string ActivityClass = "android.app.Activity";

    /// <summary>Sends the app to the background. On a desktop this ends the game, as the window's close button does.</summary>
    public static void SuspendToBackgroundOnAndroid() => NativeBridge.CallStatic<object>(ActivityClass, "moveTaskToBack", true);
}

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
