/*
 * Checks the stopwatches that ProfilingService keeps by key, and the report that ProfilingReport
 * makes of a history of starts and stops. The service is static, so each test uses a key of its
 * own. Misuse is logged instead of thrown; for that reason the class adds itself as a log handler
 * and collects the errors about stopwatches.
 */
using Game.Services.Profiling;
using Pallmere.Shared.Lifecycle;

namespace Pallmere.Shared.Tests.Profiling;

public sealed class ProfilingServiceTests : ICoreLoggerHandlerError, IDisposable
{
    private readonly List<string> _errors = [];

    public ProfilingServiceTests() => CoreLogger.AddHandler(this);

    public void Dispose() => CoreLogger.RemoveHandler(this);

    void ICoreLoggerHandlerError.Error(Enum tag, object? message, object? context)
    {
        // Other tests can log at the same time.
        if ($"{message}".StartsWith("Stopwatch")) _errors.Add($"{message}");
    }

    /// <summary>
    /// The interface asks for this method, but the errors examined here arrive through Error.
    /// </summary>
    void ICoreLoggerHandlerError.ErrorFormat(Enum tag, object? context, string message, object?[] args) { }

    [Fact]
    public void A_measurement_adds_up_its_runs()
    {
        const string key = "runs";
        // A key that was never started gives -1 from both calls, and the check for errors at the
        // end shows that this isn't reported.
        Assert.Equal((-1, -1), (ProfilingService.StopMeasure(key), ProfilingService.GetLastMeasuredTime(key)));

        ProfilingService.StartMeasure(key);
        Thread.Sleep(10);
        var first = ProfilingService.StopMeasure(key);
        ProfilingService.StartMeasure(key);
        Thread.Sleep(10);
        var total = ProfilingService.StopMeasure(key);

        // StopMeasure returns the sum of all runs of the key, GetLastMeasuredTime the latest run
        // alone. With runs of 10 and 11 ms, for instance, first is 10, total 21 and the last time
        // 11. The sleeps keep the runs from rounding down to zero.
        Assert.InRange(first, 1, total - 1);
        Assert.Equal(total - first, ProfilingService.GetLastMeasuredTime(key));
        Assert.Empty(_errors);
    }

    [Fact]
    public void Starting_or_stopping_twice_is_an_error_that_changes_nothing()
    {
        const string key = "twice";
        ProfilingService.StartMeasure(key);
        ProfilingService.StartMeasure(key);
        Assert.True(ProfilingService.IsActive(key));

        // The Safe calls never report an error. This one leaves the running watch alone, the next
        // stops and restarts it, which makes call 2, and the second StopMeasureSafe finds nothing
        // to stop.
        ProfilingService.StartMeasureSafe(key, restartIfActive: false);
        ProfilingService.StartMeasureSafe(key, restartIfActive: true);
        ProfilingService.StopMeasureSafe(key);
        ProfilingService.StopMeasureSafe(key);
        ProfilingService.StopMeasure(key);

        // The errors come from the second StartMeasure, after one call, and from the final
        // StopMeasure, after two. The duration depends on the machine, so it is matched by
        // pattern.
        Assert.Collection(_errors,
            error => Assert.Matches(@"^Stopwatch twice needs to be stopped before it can be started again\nLast duration: \d+ms, total calls: 1$", error),
            error => Assert.Equal("Stopwatch twice needs to be started before it can be stopped, total calls: 2", error));
    }

    [Fact]
    public void Time_in_the_background_does_not_count()
    {
        const string key = "background";
        ProfilingService.StartMeasure(key);
        ProfilingService.OnApplicationLifecycleChangedEvent(AppLifecycle.ToBackground);
        // Read after the move to the background, when the watch already stands still; the sleep
        // that follows must not add to it.
        var before = ProfilingService.GetLastMeasuredTime(key);
        Thread.Sleep(10);
        Assert.Equal(before, ProfilingService.GetLastMeasuredTime(key));

        ProfilingService.OnApplicationLifecycleChangedEvent(AppLifecycle.ToForeground);
        Thread.Sleep(10);
        // The same run goes on in the foreground, so the time before the pause is kept and at
        // least one millisecond is added.
        Assert.InRange(ProfilingService.StopMeasure(key), before + 1, long.MaxValue);
    }

    [Fact]
    public void A_state_can_measure_its_own_time()
    {
        var leave = StateChartFactory.CreateEvent();
        var chart = StateChartFactory.Create(editor =>
        {
            var state = editor.State();
            editor.Initial().Transition().Target(state);
            // The measurement starts when the chart enters the state and stops when the event
            // leaves it, as the checks around Trigger show.
            state.StartMeasure("state");
            state.StopMeasure("state");
            state.Event(leave).Target(editor.State());
        });

        chart.Start();
        Assert.True(ProfilingService.IsActive("state"));
        chart.Trigger(leave);
        Assert.False(ProfilingService.IsActive("state"));
    }

    [Fact]
    public void The_report_indents_what_ran_inside()
    {
        var outer = new MeasurementEntry("outer");
        var inner = new MeasurementEntry("inner");
        // Each entry holds a time, whether it is a start, and the measurement. The second stop of
        // inner has no start to match and must become an error line.
        LogEntry[] history =
        [
            new(1, true, outer),
            new(1.5f, true, inner),
            new(2, false, inner),
            new(2.5f, false, inner),
            new(3, false, outer),
        ];

        var report = ProfilingReport.Create([outer], history);

        // A measurement with others inside gets a line at its start and another at its end, while
        // one without is a single line. Two dashes mark one level of nesting. The overview lists
        // outer alone, as that is what Create was given, and the times are 0ms because the entries
        // never ran.
        Assert.EndsWith("""
            Measurement overview:
            ```
            outer, 0ms, 0 call(s)
            ```
            History:
            ```
            [1.0]_outer_start
            --[1.5-2.0]_inner_(0ms)
            error: stop without start: inner
            [1.0-3.0]_outer_(0ms)
            ```

            """, report);
    }
}
