/*
 * Checks how a chart starts, ends and recovers. The shared chart forks into a state A, which
 * reacts to events, and a bystander with unfinished work, which shows what the end of the chart
 * does to states that take no part in it. Tests about history, errors or names define charts of
 * their own.
 */
using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

public sealed class LifeCycleTests
{
    private readonly RecordedChart _chart = new(chart =>
    {
        var fork = chart.Plain.Fork();
        chart.StartAt(fork);
        fork.Transition().Target(chart.Busy("bystander"));
        var a = chart.State("A");
        fork.Transition().Target(a);
        a.Event(Go).Effect(() => chart.Write("effect")).Target(chart.Plain.Final());
        a.Event(Back).Effect(() => chart.Write("effect")).Target(chart.Plain.Terminate());
    });

    [Fact]
    public void A_chart_that_does_not_run_ignores_triggers()
    {
        Assert.Equal("", _chart.Trigger(Go));
        _chart.Start();
        _chart.Stop();
        Assert.Equal("", _chart.Trigger(Go));
        Assert.False(_chart.Chart.Handler.Started);
    }

    [Fact]
    public void A_chart_ends_without_exit_actions_and_can_start_again()
    {
        Assert.Equal("+A +bystander", _chart.Start());
        Assert.Equal("", _chart.Start());
        Assert.Equal("aborted stopped", _chart.Stop());
        Assert.Equal("", _chart.Stop());

        Assert.Equal("+A +bystander", _chart.Start());
        // The transition still leaves A on its way to the final vertex, but the bystander is cut
        // off: its work is aborted and no exit is recorded.
        Assert.Equal("-A effect aborted finished", _chart.Trigger(Go));
        Assert.Equal("", _chart.Stop());

        Assert.Equal("+A +bystander", _chart.Start());
        // Terminating is more abrupt, since even A, where the transition begins, isn't left.
        Assert.Equal("effect aborted terminated", _chart.Trigger(Back));
        Assert.Equal("", _chart.Trigger(Go));
    }

    [Fact]
    public void Work_completed_in_the_step_that_finishes_the_chart_leads_nowhere()
    {
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            var inP = chart.Inside(p);
            var c = inP.State("C");
            var d = inP.Busy("D", activity => activity.Complete());
            // Go moves C and P in the same step. D is still entered and completes its work at
            // once, but P has reached the final vertex, so the way to never isn't taken.
            c.Event(Go).Target(d);
            d.Transition().Target(inP.State("never"));
            p.Event(Go).Target(chart.Plain.Final());
            inP.StartAt(c);
            chart.StartAt(p);
        });
        chart.Start();

        Assert.Equal("-C -P +D finished", chart.Trigger(Go));
    }

    [Fact]
    public void A_chart_started_again_remembers_nothing()
    {
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            var history = chart.Inside(p).Plain.ShallowHistory();
            var a = chart.Inside(p).State("A");
            history.Transition().Target(a);
            a.Event(Go).Target(chart.Inside(p).State("B"));
            chart.StartAt(history);
        });
        chart.Start();
        Assert.Equal("-A +B", chart.Trigger(Go));
        chart.Stop();

        // B was the last state before the stop. A remembered visit would give +P +B.
        Assert.Equal("+P +A", chart.Start());
    }

    [Fact]
    public void An_error_leaves_the_call_and_the_chart_goes_on()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.State("A");
            var b = chart.State("B");
            a.Event(Go).Effect(() => throw new TimeoutException()).Target(b);
            b.Event(Go).Target(a);
            chart.StartAt(a);
        });
        chart.Start();

        Assert.Equal("-A", chart.Record(() => Assert.Throws<TimeoutException>(() => chart.Chart.Trigger(Go))));
        // The effect threw after A was left and before the entry of B ran. Even so B is the active
        // state now, which is why -B comes without an earlier +B.
        Assert.Equal("-B +A", chart.Trigger(Go));
    }

    [Fact]
    public void Active_states_are_listed_with_the_chart_and_the_author_of_the_sub_chart()
    {
        var chart = StateChartFactory.Create(editor =>
        {
            var p = editor.State("Shop");
            var nested = p.Nest("Assets/Offers/OfferCharts.cs");
            Assert.Same(nested, p.Nest("Other.cs"));
            editor.Initial().Transition().Target(p);
            nested.Initial().Transition().Target(nested.State());
        });
        chart.Start();

        // The first path given to Nest counts, and its file name stands for the sub-chart.
        // Vertices are numbered from 0 in order of creation: Shop, the outer initial vertex, the
        // inner one, then the unnamed state with 3.
        Assert.Equal("LifeCycleTests~Shop, LifeCycleTests~OfferCharts~Vertex_3", chart.Handler.GetTriggerableStatesAsString());
    }
}
