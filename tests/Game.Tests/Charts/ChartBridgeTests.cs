/*
 * Checks how state charts react to messages, time, frames, coroutines and nested charts. Run
 * builds and starts a small chart in which the tested state leads to a second one that adds to
 * _rounds on entry, so a test sees that a transition fired by reading that count. Nest puts a
 * ready-made state inside the tested one, and FramesOfRound measures how many frames a round
 * takes. A frame lasts a tenth of a second.
 */
namespace Pallmere.Game.Tests;

public sealed class ChartBridgeTests : ServiceStage
{
    private int _rounds;

    private readonly record struct Knock(int Times) : IMessage;

    [Fact]
    public void A_message_moves_the_chart_when_its_filter_passes_and_only_while_the_state_is_active()
    {
        var heard = 0;
        // The effect has no filter and hears the first two messages, while only the second passes
        // the filter and moves the chart. The third finds the state already left.
        Run((state, next) => state.EventEffect<Knock>(_ => heard++).Event<Knock>(knock => knock.Times == 3).Target(next));
        Hub.Publish(new Knock(1));
        Assert.Equal(0, _rounds);
        Hub.Publish(new Knock(3));
        Hub.Publish(new Knock(3));
        Assert.Equal((1, 2), (_rounds, heard));
    }

    [Fact]
    public void A_delayed_transition_may_wait_for_what_its_own_chart_publishes()
    {
        Run((state, next) =>
        {
            state.EventDelayed<Knock>().Target(next);
            // The message goes out while the state is being entered. The transition must already
            // be listening, yet fires only in the next frame.
            state.Entry(() => Hub.Publish(new Knock(1)));
        });
        Assert.Equal(0, _rounds);
        Pass(0.1);
        Assert.Equal(1, _rounds);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(0, 3, 3)]
    [InlineData(0.45f, 1, 5)]
    public void A_timed_transition_needs_both_its_seconds_and_its_frames_at_every_entry(float seconds, int minFrames, int frames)
    {
        // With frames of 0.1 seconds, 0.45 seconds are over after the fifth. The second round has
        // to take as long as the first, so both counts must begin anew at each entry.
        Run((state, next) => state.TransitionDelayed(next, seconds, minFrames: minFrames), repeats: true);
        Assert.Equal([frames, frames], new[] { FramesOfRound(), FramesOfRound() });
    }

    [Fact]
    public void Leaving_a_state_stops_its_routine()
    {
        var steps = 0;
        Run((state, next) => state.WaitForCoroutine(Count).Event<Knock>().Target(next));
        Pass(0.2);
        Hub.Publish(new Knock(1));
        Pass(1);
        // One step on entry and one for each of the two frames; after the message none follow.
        Assert.Equal(3, steps);

        IEnumerator Count()
        {
            for (steps = 1; ; steps++)
                yield return null;
        }
    }

    [Theory]
    [InlineData(TriggerType.OncePerSecondGameTime, 1)]
    [InlineData(TriggerType.OncePerFrameGameTime, 0)]
    public void A_wait_ends_with_one_tick_that_is_long_enough(TriggerType tick, int rounds)
    {
        // A single tick has to cover the 0.5 seconds. A tick of one second does, but frame ticks
        // of 0.1 are not added up, so the wait goes on even after 3 seconds.
        Nest(new WaitState { TickProvider = Ticks, SecondsToWait = 0.5f, TickType = tick });
        Pass(3);
        Assert.Equal(rounds, _rounds);
    }

    [Fact]
    public void A_back_off_grows_stays_at_its_last_step_and_begins_anew_after_a_pause()
    {
        var chart = Nest(new BackoffWaitState { TimedTaskService = Tasks, SecondsToWait = [1, 2, 5], GracePeriodBetweenRetries = 10 });
        // The fourth wait stays at the last step, 5, although 9 seconds have passed, because that
        // is within the grace period of 10. After 11 seconds the steps begin again at 1.
        Assert.Equal([1, 2, 5, 5, 1], new[] { Wait(after: 0), Wait(after: 0), Wait(after: 0), Wait(after: 9), Wait(after: 11) });

        int Wait(int after)
        {
            Pass(after);
            // Sends the finished chart round again. At the first call it is still in the wait that
            // Run began.
            chart.Start();
            return FramesOfRound() / 10;
        }
    }

    private int FramesOfRound()
    {
        var before = _rounds;
        var frames = 0;
        // Gives up after 100 frames, so a chart that never moves fails the test instead of hanging
        // it.
        for (; _rounds == before && frames < 100; frames++)
            Frame.Step();
        return frames;
    }

    private IStateChart Nest(GameState nested) => Run((state, next) =>
    {
        state.Nest(nested.SetupStateChart);
        // Has no trigger of its own and so fires once the nested chart has come to its end.
        state.Transition().Target(next);
    });

    private IStateChart Run(Action<IStateChartStateEditor, IStateChartVertexEditor> describe, bool repeats = false)
    {
        var chart = StateChartFactory.Create(editor =>
        {
            var state = editor.State();
            var done = editor.State();
            editor.Initial().Transition().Target(state);
            describe(state, done);
            done.Entry(() => _rounds++);
            done.Transition().Target(repeats ? state : editor.Final());
        });
        chart.Start();
        return chart;
    }
}
