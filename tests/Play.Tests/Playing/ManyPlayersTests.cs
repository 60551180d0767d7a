/*
 * Runs this test program again with only the nested classes, which it divides among processes, and
 * checks in its report that a crash fails no test but the crashing one.
 */
using System.Diagnostics;

namespace Pallmere.Play.Tests;

public sealed class ManyPlayersTests
{
    [Fact]
    public async Task A_process_that_breaks_down_costs_one_play_and_no_result()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "on", "-noColor", "-class", "*ManyPlayersTests+*"])
        {
            RedirectStandardOutput = true,
        };
        // If inherited, the mark would keep all tests in the started process, and the crash would
        // end it before the report.
        start.Environment.Remove(PlayProcess.Mark);
        start.Environment.Remove(Album.FolderVariable);
        using var run = Process.Start(start)!;
        var report = await run.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken);

        // Four tests in Bad and one in Good, of which only the crash and the mistake fail.
        Assert.Contains("Total: 5, Errors: 0, Failed: 2,", report);
        Assert.Matches("""(?s)Crash_of_the_process \[FAIL\].*ended with code 134.*The barn is on fire.*Mistake \[FAIL\]""", report);
        await run.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.Equal(1, run.ExitCode);
    }

    /// <summary>These tests only run when the test above starts them.</summary>
    public sealed class Bad
    {
        [Fact(Explicit = true)]
        public void Before() { }

        [Fact(Explicit = true)]
        public void Crash_of_the_process() => Environment.FailFast("The barn is on fire");

        [Fact(Explicit = true)]
        public void Later() { }

        [Fact(Explicit = true)]
        public void Mistake() => Assert.Fail("The hens are out");
    }

    /// <summary>
    /// A second class is needed, because the tests of a single one aren't given to other processes.
    /// </summary>
    public sealed class Good
    {
        [Fact(Explicit = true)]
        public void Play() { }
    }
}
