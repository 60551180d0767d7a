/*
 * Checks how a chart splits into two active states and comes together again. The tests share one
 * definition, which goes from start through a fork to left and right, and through a join to end.
 * Each test sends its events in order and compares what the chart recorded for each step.
 */
using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

public sealed class ForkJoinTests
{
    private static readonly IStateChartEvent LeftArrives = StateChartFactory.CreateEvent("left arrives");
    private static readonly IStateChartEvent RightArrives = StateChartFactory.CreateEvent("right arrives");

    private readonly RecordedChart _chart = new(chart =>
    {
        var start = chart.State("start");
        var fork = chart.Plain.Fork();
        var left = chart.State("left");
        var right = chart.State("right");
        var join = chart.Plain.Join();

        chart.StartAt(start);
        // The state inside start is there to show that the fork leaves the inner state before the
        // outer one.
        chart.Inside(start).StartAt(chart.Inside(start).State("question"));
        start.Event(Go).Effect(() => chart.Write("effect")).Target(fork);
        fork.Transition().Target(left);
        fork.Transition().Target(right);
        left.Event(LeftArrives).Effect(() => chart.Write("waits")).Target(join);
        left.Event(Back).Target(chart.State("elsewhere"));
        right.Event(RightArrives).Target(join);
        join.Transition().Target(chart.State("end"));
    });

    [Fact]
    public void A_fork_leaves_its_source_with_all_sub_states_and_enters_every_target()
    {
        Assert.Equal("+start +question", _chart.Start());
        Assert.Equal("-question -start effect +right +left", _chart.Trigger(Go));
    }

    [Fact]
    public void A_join_waits_for_all_of_its_sources()
    {
        _chart.Start();
        _chart.Trigger(Go);

        // The effect runs on arrival, but left remains active and is exited together with right
        // when the join is complete.
        Assert.Equal("waits", _chart.Trigger(LeftArrives));
        Assert.Equal("-left -right +end", _chart.Trigger(RightArrives));
    }

    [Fact]
    public void A_waiting_source_can_still_go_elsewhere()
    {
        _chart.Start();
        _chart.Trigger(Go);
        _chart.Trigger(LeftArrives);

        Assert.Equal("-left +elsewhere", _chart.Trigger(Back));
        // Left has gone elsewhere and its arrival no longer counts, so right waits in vain.
        Assert.Equal("", _chart.Trigger(RightArrives));
    }
}
