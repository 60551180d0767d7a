namespace Pallmere.Game.Diagnostics;

/// <summary>The game's one front to the crash reports. Nothing that is told here opens the error screen.</summary>
public interface ICrashtrackingLogService : IBaseService
{
    /// <summary>Each line and each report, with its time and frame.</summary>
    event Action<string>? OnLogMessageReceived;

    void InitLogService(IStateChartDoActivity activity);

    /// <summary>From now on errors become reports, and what the player does becomes breadcrumbs.</summary>
    void SubscribeToMessages();

    void UnsubscribeFromMessages();

    void LogNonFatalException(string logMessage);

    void LogNonFatalException<T>(T exception) where T : Exception;

    /// <summary>Reports of one name are grouped.</summary>
    void LogNonFatal(string name, string reason, Exception? exception = null);

    /// <summary>Leaves a breadcrumb: a line that tells what happened before an error.</summary>
    void Log(string logMessage);

    void SetCrashReporterCustomKey(string customKeyName, string value);

    void SetUserId(string userId);
}
