/*
 * Checks when a state counts as done and moves on without an event. Do hands over an activity when
 * the state is entered, and the transition without event is taken once Complete has been called
 * for all the work. Complete returns false when the work is already done or the state was left.
 */
using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

public sealed class ActivityTests
{
    private readonly List<IStateChartDoActivity> _activities = [];

    [Fact]
    public void A_state_is_done_when_all_its_work_is()
    {
        var chart = CreateChart(works: 2);
        Assert.Equal("+A", chart.Start());

        var activity = _activities[0];
        Assert.Same(activity, activity.Split());
        // Two works and one Split make three parts, so two completions record nothing and the
        // third one leaves A.
        Assert.Equal("", chart.Record(() => Assert.True(activity.Complete() && activity.Complete())));
        Assert.Equal("-A +B", chart.Record(() => Assert.True(activity.Complete())));

        Assert.False(activity.Complete());
        Assert.Null(activity.Split());
    }

    [Fact]
    public void Work_completed_at_once_counts_after_all_work_of_the_step_has_started()
    {
        var chart = new RecordedChart(chart =>
        {
            var fork = chart.Plain.Fork();
            chart.StartAt(fork);
            fork.Transition().Target(chart.Busy("A", _ => chart.Write("A works")));
            var b = chart.Busy("B", activity =>
            {
                // B starts its work first, but its transition has to wait until A has started too.
                activity.Complete();
                chart.Write("B worked");
            });
            fork.Transition().Target(b);
            b.Transition().Target(chart.State("C"));
        });

        Assert.Equal("+B +A B worked A works -B +C", chart.Start());
    }

    [Fact]
    public void Work_of_a_state_that_was_left_is_ignored()
    {
        var chart = CreateChart(works: 1);
        chart.Start();
        // Go leads A back to itself, so the list now holds the activity of the first visit at 0
        // and that of the second at 1.
        Assert.Equal("aborted -A +A", chart.Trigger(Go));

        Assert.Equal("", chart.Record(() => Assert.False(_activities[0].Complete())));
        Assert.Equal("-A +B", chart.Record(() => Assert.True(_activities[1].Complete())));
    }

    [Fact]
    public void A_state_can_repeat_its_work_until_it_has_to_wait()
    {
        var attempts = 0;
        var chart = StateChartFactory.Create(editor =>
        {
            var polling = editor.State();
            polling.Do(activity =>
            {
                // The last attempt isn't completed, which ends the loop. If each round were nested
                // in the one before, 100,000 of them could overflow the stack.
                if (++attempts < 100_000) activity.Complete();
            });
            polling.Transition().Target(polling);
            editor.Initial().Transition().Target(polling);
        });

        chart.Start();

        Assert.Equal(100_000, attempts);
    }

    private RecordedChart CreateChart(int works) => new(chart =>
    {
        var a = chart.State("A");
        for (var i = 0; i < works; i++) a.Do(_activities.Add);
        a.Event(Go).Target(a);
        a.Transition().Target(chart.State("B"));
        chart.StartAt(a);
    });
}
