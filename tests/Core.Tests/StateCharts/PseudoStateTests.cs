/*
 * Checks how choices, junctions, initial vertices and history vertices pick the way on. A choice
 * takes the first transition that holds and fails if there is none, while an initial vertex can
 * wait. A history vertex goes back to the sub-state entered last, or else to its own target, or
 * else to the start of the sub-chart. These vertices are made through Plain, so they leave no
 * words in the record.
 */
using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

public sealed class PseudoStateTests
{
    [Theory]
    [InlineData(3, "effect +many")]
    [InlineData(1, "effect +one")]
    [InlineData(0, "effect +none")]
    public void A_choice_decides_after_the_effects_that_lead_to_it(int eggs, string expected)
    {
        var chart = new RecordedChart(chart =>
        {
            // With -1 a choice made before the effect would end at none in each row. After the
            // effect 3 fits the first condition, 1 the second, and 0 is left for the transition
            // without condition.
            var found = -1;
            var choice = chart.Plain.Choice();
            choice.Transition().Condition(() => found > 1).Target(chart.State("many"));
            choice.Transition().Condition(() => found == 1).Target(chart.State("one"));
            choice.Transition().Target(chart.State("none"));
            chart.Plain.Initial().Transition().Target(choice).Effect(() =>
            {
                chart.Write("effect");
                found = eggs;
            });
        });

        Assert.Equal(expected, chart.Start());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_choice_without_way_out_fails(bool junction)
    {
        var chart = StateChartFactory.Create(editor =>
        {
            var choice = junction ? editor.Junction() : editor.Choice();
            choice.Transition().Condition(() => false).Target(editor.State());
            editor.Initial().Transition().Target(choice);
        });

        var error = Assert.Throws<InvalidOperationException>(chart.Start);
        // The text says 'Choice' for a junction as well, so both rows expect the same message.
        Assert.Equal("No conditions were met and 'Choice' could not transition to any of the options", error.Message);
    }

    [Fact]
    public void An_initial_vertex_waits_until_one_of_its_conditions_holds()
    {
        var open = false;
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            chart.Inside(p).Plain.Initial().Transition().Condition(() => open).Target(chart.Inside(p).State("C"));
            // Go has no target, so P stays active. The effect opens the condition, and the waiting
            // initial vertex is tried again in the same step.
            p.Event(Go).Effect(() => open = true);
            chart.StartAt(p);
        });

        Assert.Equal("+P", chart.Start());
        Assert.Equal("+C", chart.Trigger(Go));
    }

    [Theory]
    [InlineData("remembers the state entered last", true, false, "-out +P +B")]
    [InlineData("begins with its own target", false, true, "-out +P +D")]
    [InlineData("begins where the sub-chart begins", false, false, "-out +P +A")]
    public void A_history_vertex_returns_to_the_last_sub_state(string case_, bool visited, bool hasDefault, string expected)
    {
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            var inP = chart.Inside(p);
            var history = inP.Plain.ShallowHistory();
            var a = inP.State("A");
            var b = inP.State("B");
            inP.StartAt(a);
            a.Event(Go).Target(b);
            if (hasDefault)
            {
                history.Transition().Target(a);
                // Of the two targets the one added last counts, as +D in the expected words shows.
                history.Transition().Target(inP.State("D"));
            }

            var outside = chart.State("out");
            p.Event(Back).Target(outside);
            outside.Event(Back).Target(history);
            // A visit starts in P at A, moves to B and leaves for out. Without a visit the chart
            // begins at out, so the history has nothing to return to.
            chart.StartAt(visited ? p : outside);
        });
        chart.Start();
        if (visited)
        {
            chart.Trigger(Go);
            chart.Trigger(Back);
        }

        Assert.Equal($"{case_}: {expected}", $"{case_}: {chart.Trigger(Back)}");
    }

    [Fact]
    public void A_finished_sub_chart_completes_its_state_and_is_forgotten()
    {
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            var inP = chart.Inside(p);
            var a = inP.State("A");
            // The final vertex ends the sub-chart, and that completes P, which goes on to Q
            // without an event.
            a.Event(Go).Target(inP.Plain.Final());
            inP.StartAt(a);
            var q = chart.State("Q");
            p.Transition().Target(q);

            var history = inP.Plain.ShallowHistory();
            history.Transition().Target(inP.State("D"));
            q.Event(Back).Target(history);
            chart.StartAt(p);
        });

        Assert.Equal("+P +A", chart.Start());
        Assert.Equal("-A -P +Q", chart.Trigger(Go));
        // A was the last sub-state, but finishing the sub-chart has cleared the history, so its
        // own target D is entered.
        Assert.Equal("-Q +P +D", chart.Trigger(Back));
    }
}
