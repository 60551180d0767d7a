/*
 * Covers actions that call back into their own chart while it is busy with a step. A Trigger
 * within a Trigger is refused, but during Start it runs at once, and an action may also complete
 * work or restart the chart. The expected words show where the inner step cuts in and what the
 * outer one still does afterwards.
 */
using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

/// <summary>Tests charts that are triggered by their own actions.</summary>
public sealed class NestedStepTests
{
    [Fact]
    public void A_trigger_inside_a_trigger_is_refused()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.State("A");
            a.Event(Go).Effect(() => chart.Plain.StateChart.Trigger(Back));
            a.Event(Back).Target(chart.State("B"));
            chart.StartAt(a);
        });
        chart.Start();

        var error = Assert.Throws<InvalidOperationException>(() => chart.Trigger(Go));
        Assert.Equal("Incorrect StateChart flow: Trigger 'go', automatically called Trigger 'back' in the same StackTrace.", error.Message);
        // The transition on Go has no target, so A is still active after the error and the chart
        // accepts Back.
        Assert.Equal("-A +B", chart.Trigger(Back));
    }

    [Fact]
    public void A_trigger_during_the_start_leaves_nothing_out()
    {
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            // The start has entered P but not yet C. The effect of Go therefore comes between +P
            // and +C.
            p.Entry(() => chart.Plain.StateChart.Trigger(Go));
            p.Event(Go).Effect(() => chart.Write("effect"));
            chart.StartAt(chart.Inside(p).Busy("C", _ => chart.Write("C works")));
        });

        Assert.Equal("+P effect +C C works", chart.Start());
    }

    [Fact]
    public void Work_does_not_start_in_a_state_that_the_start_has_already_left()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.Busy("A", _ => chart.Write("A works"));
            // Work begins after the entries, and by then Go has led from A to B. So the work of A
            // is neither started nor aborted.
            a.Entry(() => chart.Plain.StateChart.Trigger(Go));
            a.Event(Go).Target(chart.Busy("B", _ => chart.Write("B works")));
            chart.StartAt(a);
        });

        Assert.Equal("+A -A +B B works", chart.Start());
    }

    [Fact]
    public void A_chart_that_ends_during_its_start_says_so_once()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.State("A");
            a.Entry(() => chart.Plain.StateChart.Trigger(Go));
            a.Event(Go).Target(chart.Plain.Final());
            chart.StartAt(a);
        });

        Assert.Equal("+A -A finished", chart.Start());
    }

    [Fact]
    public void Work_completed_by_an_action_moves_on_at_once_and_leaves_nothing_out()
    {
        var chart = new RecordedChart(chart =>
        {
            IStateChartDoActivity? work = null;
            var fork = chart.Plain.Fork();
            var a = chart.Busy("A", activity => work = activity);
            var b = chart.State("B");
            var c = chart.State("C");
            chart.StartAt(fork);
            fork.Transition().Target(a);
            fork.Transition().Target(b);
            a.Transition().Target(chart.State("A2"));
            b.Event(Go).Target(chart.Inside(c).Busy("D", _ => chart.Write("D works")));
            // C is entered on the way to D. Its entry completes the work of A, so A2 is entered in
            // between, and then the outer step goes on with D.
            c.Entry(() => work!.Complete());
        });
        chart.Start();

        Assert.Equal("-B +C -A +A2 +D D works", chart.Trigger(Go));
    }

    [Fact]
    public void A_chart_can_be_started_again_by_its_own_action()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.State("A");
            a.Event(Go).Target(chart.Plain.State()).Effect(() =>
            {
                // Both calls run after A was left. The new start enters A again, and the second Go
                // gives the same words, so the chart is ready for triggers afterwards.
                chart.Plain.StateChart.Stop();
                chart.Plain.StateChart.Start();
            });
            chart.StartAt(a);
        });
        chart.Start();

        Assert.Equal("-A stopped +A", chart.Trigger(Go));
        Assert.Equal("-A stopped +A", chart.Trigger(Go));
    }
}
