/*
 * Checks what the crash tracking service writes when messages pass through the hub. Tests publish
 * a request or an error, then call Report, which closes the report and reads the only file in the
 * report folder.
 */
using Com.Tarvosk.Core.Frontend.CrashReporting;

namespace Pallmere.Game.Tests;

public sealed class CrashTrackingTests : ServiceStage
{
    private readonly CrashtrackingLogService _service;

    public CrashTrackingTests()
    {
        // Ends any report still open in the static CrashReports before the service is made, since
        // Report expects to find exactly one file.
        CrashReports.Close();
        _service = new CrashtrackingLogService { MessageHub = Hub, JsonSerializer = new JsonSerializerService() };
    }

    [Fact]
    public void A_request_leaves_a_breadcrumb_without_its_secrets()
    {
        var told = "";
        _service.OnLogMessageReceived += line => told += line;
        _service.SubscribeToMessages();
        // The password holds a quotation mark, which JSON has to escape. Hiding only the text up
        // to that mark would leave "ter2" behind, so both halves are searched for.
        Hub.Publish(new ServerActionRequestSentEvent(new SignUp("Ada", "hun\"ter2", "abc123")));
        _service.UnsubscribeFromMessages();

        Assert.All([Report(), told], text =>
        {
            Assert.Contains("Server Action Request SignUp sent", text);
            Assert.Contains("Ada", text);
            Assert.DoesNotMatch("hun|ter2|abc123", text);
        });
    }

    [Fact]
    public void Network_errors_are_reported_under_their_cause_until_the_server_asks_not_to()
    {
        var flags = new FeatureFlagService { MessageHub = Hub };
        flags.Start();
        new NetworkErrorLogCrashtrackingService { MessageHub = Hub, FeatureFlagService = flags, CrashtrackingLogService = _service }.Start();
        Hub.Publish(new NetworkErrorEvent(NetworkErrorEvent.ErrorCase.GdDownloadFailed, "first"));
        // The flag is turned on between the two errors, after the service has started, so it must
        // take effect at once.
        flags.SetFeatureFlags(new() { ["DISABLE_LOG_NETWORK_ERRORS_TO_CRASHLYTICS"] = true });
        Hub.Publish(new NetworkAuthenticationErrorEvent("second"));

        var report = Report();
        Assert.Contains($"NetworkErrorEvent.GdDownloadFailed - first{Environment.NewLine}   at NetworkErrorEvent.GdDownloadFailed.NonFatal ()", report);
        Assert.DoesNotContain("second", report);
    }

    private static string Report()
    {
        // Closing comes first, so that the file is complete when it is read.
        CrashReports.Close();
        return File.ReadAllText(Directory.GetFiles(CrashReports.Folder).Single());
    }

    private sealed record SignUp(string Name, string NewPassword, string AuthToken) : ServerRequest("/signUp");
}
