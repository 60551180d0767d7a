/*
 * Checks the files that crash reporting leaves behind. The report is static state: logging opens
 * one when none is open, and Close ends it, so the next entry starts another file. The tests use
 * Close to separate runs and then read the files in the order of their names.
 */
using Com.Tarvosk.Core.Frontend.CrashReporting;

namespace Pallmere.Shared.Tests.CrashReporting;

public sealed class CrashReportsTests : IDisposable
{
    private readonly TestFolder _folder = new();

    public void Dispose()
    {
        // Ends the static report, so that the next test does not write on in it.
        CrashReports.Close();
        _folder.Dispose();
    }

    [Fact]
    public void A_report_tells_keys_breadcrumbs_and_errors()
    {
        var reporter = new LoggedCrashReporter(new SdkCrashReporter()).WithDefaultReporting();
        reporter.Log("opened the barn");
        CrashReports.Close();
        reporter.LogNonFatal("no hay");
        CrashReports.Close();

        var reports = Reports();
        Assert.Contains("opened the barn", reports[0]);
        // The key stands in the second report as well, so keys must be written again after a
        // Close.
        Assert.Contains("Install Mode = Desktop", reports[1]);
        Assert.Contains("no hay", reports[1]);
    }

    [Fact]
    public void Old_reports_go()
    {
        for (var i = 0; i < 13; i++)
        {
            CrashReports.Log($"run {i}");
            CrashReports.Close();
        }
        // Of runs 0 to 12 the last ten remain, 3 to 12. Six characters hold "run 12" whole, and
        // Trim removes the extra one before "run 3".
        Assert.Equal([.. Enumerable.Range(3, 10).Select(i => $"run {i}")], Reports().Select(text => text.TrimEnd()[^6..].Trim()));
    }

    [Fact]
    public void A_report_that_can_not_go_on_is_lost_without_an_error()
    {
        CrashReports.Log(new string('x', 2_000_000));
        Directory.Delete(CrashReports.Folder, recursive: true);
        // A file at the path of the folder keeps the folder from being created, so both entries
        // below fail to be stored and must not throw.
        File.WriteAllText(CrashReports.Folder, "in the way");
        CrashReports.Log("lost");
        CrashReports.Log("lost");

        File.Delete(CrashReports.Folder);
        CrashReports.Log("found");
        CrashReports.Close();
        Assert.Contains("found", Assert.Single(Reports()));
    }

    private static List<string> Reports() => [.. Directory.GetFiles(CrashReports.Folder).Order().Select(File.ReadAllText)];
}
