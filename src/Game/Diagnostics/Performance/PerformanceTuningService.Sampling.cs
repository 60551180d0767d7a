/*
 * Measures the frame rate while the game runs in the foreground. The state chart first applies the
 * saved quality level and then enters a running or a background state, between which the tab focus
 * events switch. The running state owns two coroutines: one passes each second to the sampler, the
 * other turns the sampler's counts into a published event every minute. Both share the sampler and
 * the current level through State.
 */
namespace Pallmere.Game.Diagnostics;

public sealed partial class PerformanceTuningService : IStateChartSetup
{
    private const float Minute = 60;

    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    public FpsStatisticSampledEvent GetLastSampledFpsEvent() => State.LastSampleFpsEvent;

    public void SetupStateChart(IStateChartEditor editor)
    {
        var tuning = editor.StateUntil("PerformanceTuningState", StopServiceEvent);
        tuning.Entry(ApplySavedSettings);
        tuning.Nest(SetupSamplingStates);
    }

    /// <summary>
    /// Remembers the frame and time of the call, and the returned function divides the progress
    /// since then. 120 frames after 2 seconds give 60.
    /// </summary>
    private static Func<double> MeasureFps()
    {
        var startFrame = Time.Frame;
        var startTime = Time.SinceStart;
        return () => (Time.Frame - startFrame) / (Time.SinceStart - startTime);
    }

    private void SetupSamplingStates(IStateChartEditor editor)
    {
        var choice = editor.Choice("ApplicationActivelyRunningChoice");
        var running = editor.State("ApplicationActivelyRunning");
        var background = editor.State("ApplicationInBackground");
        editor.Initial("Initial").Transition().Target(choice);
        // Only a web page that is already hidden starts in the background state.
        choice.Transition().Condition(static () => !ApplicationHelper.IsWebGL() || !GameHost.IsInBackground).Target(running);
        choice.Transition().ElseCondition().Target(background);
        running.Entry(() =>
            State.SamplingRoutines = [CoroutineService.StartCoroutine(SampleSeconds()), CoroutineService.StartCoroutine(ReportMinutes())]);
        // Both routines end here and start anew on the next entry, so the average begins again.
        // The sampler isn't reset, and seconds already counted go into the next minute's report.
        running.Exit(() => Array.ForEach(State.SamplingRoutines, CoroutineService.StopCoroutine));
        running.Event<ApplicationTabFocusLostEvent>().Target(background);
        background.Event<ApplicationTabFocusGainedEvent>().Target(running);
    }

    private IEnumerator SampleSeconds()
    {
        while (true)
        {
            // A new measurement for each second, whereas ReportMinutes measures once before its
            // loop and so reports an average since it started.
            var fps = MeasureFps();
            yield return new WaitForRealSeconds(1);
            State.Sampler.CountSecond(fps(), State.CurrentPerformanceLevel);
        }
    }

    private IEnumerator ReportMinutes()
    {
        var averageFps = MeasureFps();
        while (true)
        {
            yield return new WaitForRealSeconds(Minute);
            State.LastSampleFpsEvent = State.Sampler.EndMinute(averageFps());
            MessageHubService.Publish(State.LastSampleFpsEvent);
        }
    }
}
