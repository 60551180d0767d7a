using Com.Tarvosk.Core.Frontend.CrashReporting;

namespace Pallmere.Shared.Tests.CrashReporting;

public sealed class CrashReportsTests : IDisposable
{
    private readonly TestFolder _folder = new();

    public void Dispose()
    {
        CrashReports.Close();
        _folder.Dispose();
    }

    [Fact]
    public void A_report_tells_keys_breadcrumbs_and_errors()
    {
        var reporter = new SdkCrashReporter().WithDefaultReporting();
        reporter.Log("opened the barn");
        CrashReports.Close();
        reporter.LogNonFatal("no hay");
        CrashReports.Close();

        var reports = Reports();
        Assert.Contains("opened the barn", reports[0]);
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
        Assert.Equal([.. Enumerable.Range(3, 10).Select(i => $"run {i}")], Reports().Select(text => text.TrimEnd()[^6..].Trim()));
    }

    private static List<string> Reports() => [.. Directory.GetFiles(CrashReports.Folder).Order().Select(File.ReadAllText)];
}
