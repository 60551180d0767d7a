/*
 * Checks how loading steps and lifecycle changes become tracking events. The constructor hands the
 * hub and the clock to the static TechTracking, which holds steps back until Start and then
 * publishes them on the hub, where the tests collect them. The last test drives
 * TechTrackingEmitter directly and looks at the records it publishes.
 */
using Pallmere.Shared.NativeClasses;

namespace Pallmere.Game.Tests;

public sealed class TechTrackingTests : ServiceStage
{
    public TechTrackingTests() => TechTracking.Initialize(Hub, Clock);

    [Fact]
    public void Early_steps_wait_for_the_start_and_keep_their_order_and_their_times()
    {
        var steps = Heard<TechFunnelLoadingProcessEvent>();
        var then = Clock.GetDateTimeNow();
        TechTracking.Profile("Timed").Dispose();
        TechTracking.Profile("Dropped").Cancel();
        TechTracking.StopProfiling("Never started", "twice");
        Pass(1);
        Assert.Empty(steps);

        TechTracking.Start();
        TechTracking.SendEvent("Moment");
        // "Dropped" is missing because it was cancelled, and the two steps held back precede the
        // one sent after Start.
        Assert.Equal(["Timed", "Never started, twice", "Moment"], steps.Select(step => step.Description));
        // Stopping a step that never started gives a duration of -0.001, and a plain event has
        // none. The time is that of the call, not of Start one second later.
        Assert.Equal((then, -0.001f, null), (steps[1].ExecutionTime, steps[1].DurationInSec, steps[2].DurationInSec));
    }

    [Fact]
    public void A_restart_stops_the_steps_that_it_cut_short()
    {
        TechTracking.Profile("Download");
        Hub.Publish(new GameRestartedEvent());
        Assert.False(ProfilingService.IsActive("Download"));
    }

    [Fact]
    public void Records_carry_payload_and_context_and_loading_steps_leave_only_a_browser()
    {
        DesktopClasses.Register();
        var records = Heard<IClientTrackingEvent>();
        var emitter = new TechTrackingEmitter(Hub);
        var step = new TechFunnelLoadingProcessEvent("Step", 2, 64, DateTime.UnixEpoch, 0.0125f);
        emitter.TechFunnelLoadingProcessEvent(step);
        emitter.AppLifecycleChanged(DateTime.UnixEpoch, AppLifecycle.ToBackground);
        // The same step was swallowed above and gets out only now, so the lifecycle record comes
        // first although it was sent second.
        Platform.Current = PlatformKind.Browser;
        emitter.TechFunnelLoadingProcessEvent(step);

        Assert.Equal(["app-lifecycle", "loading-process"], records.Select(record => record.EventName));
        Assert.Equal(["lifecycle", "time_since_app_start_in_sec", "memory_used_in_mb"], records[0].Payload!.Keys);
        Assert.Equal("1970-01-01T00:00:00.0000000Z", records[0].Context!["created_at"]);
        Assert.Equal(0.012m, records[1].Payload!["duration_in_sec"]);
    }
}
