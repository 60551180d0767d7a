/*
 * Passes messages, exceptions and custom keys on to the crash reports, and masks secrets in
 * messages and exceptions on the way.
 */
using System.Text.RegularExpressions;
using Com.Tarvosk.Core.Frontend.CrashReporting;

namespace Pallmere.Game.Diagnostics;

public interface ICrashTracking
{
    void InitializeWithActivity(IStateChartDoActivity activity);
    void LogException(Exception exception);
    void Log(string message);
    void SetUserId(string id);
    void SetCustomKey(string key, string value);
}

/// <summary>Writes to the crash reports on this device. Values of JSON members whose names suggest a secret are removed.</summary>
public sealed partial class CrashReporterCrashTracking : ICrashTracking
{
    public const string CrashReporterClientVersionCustomKey = "Client Version";

    /// <summary>
    /// Keeps the member's name and replaces its value, so "authToken": "abc" becomes "authToken":
    /// "***". Text without such a member comes back unchanged.
    /// </summary>
    public static string WithoutSecrets(string text) => SecretMember().Replace(text, "$1\"***\"");

    /// <summary>
    /// Sets the version first, because completing the activity lets the state chart go on.
    /// </summary>
    public void InitializeWithActivity(IStateChartDoActivity activity)
    {
        SetCustomKey(CrashReporterClientVersionCustomKey, ApplicationHelper.Version);
        activity.Complete();
    }

    public void LogException(Exception exception) => CrashReports.Log(WithoutSecrets($"Error: {exception}"));

    public void Log(string message) => CrashReports.Log(WithoutSecrets(message));

    public void SetUserId(string id) => SetCustomKey("User", id);

    public void SetCustomKey(string key, string value) => CrashReports.SetCustomKey(key, value);

    /// <summary>
    /// Matches names in any case and with other word characters around them. An escaped quote
    /// counts as part of the value, so the match doesn't end there.
    /// </summary>
    [GeneratedRegex("""("\w*(?:password|passcode|token|secret|sessionid)\w*"\s*:\s*)"(?:[^"\\]|\\.)*["]""", RegexOptions.IgnoreCase)]
    private static partial Regex SecretMember();
}
