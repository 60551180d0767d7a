namespace Pallmere.Game.Diagnostics;

/// <summary>Writes crash reports. Nothing that is reported here opens the error screen.</summary>
public interface ICrashtrackingLogService : IBaseService
{
    /// <summary>Raised for each line and each report, with its time and frame.</summary>
    event Action<string>? OnLogMessageReceived;

    void InitLogService(IStateChartDoActivity activity);

    /// <summary>Begins to report errors, and to record the player's actions as breadcrumbs.</summary>
    void SubscribeToMessages();

    void UnsubscribeFromMessages();

    void LogNonFatalException(string logMessage);

    void LogNonFatalException<T>(T exception) where T : Exception;

    /// <summary>Writes a report. Reports with the same name are grouped.</summary>
    void LogNonFatal(string name, string reason, Exception? exception = null);

    /// <summary>Records a breadcrumb, which is a line that shows what happened before an error.</summary>
    void Log(string logMessage);

    void SetCrashReporterCustomKey(string customKeyName, string value);

    void SetUserId(string userId);
}
