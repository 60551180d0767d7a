using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

public sealed class TransitionTests
{
    public static readonly TheoryData<string, Action<Editor>, string> Transitions = new()
    {
        {
            "to a sibling", chart =>
            {
                var a = chart.State("A");
                a.Event(Go).Effect(() => chart.Write("effect")).Target(chart.State("B"));
                chart.StartAt(a);
            },
            "-A effect +B"
        },
        {
            "to the state itself", chart =>
            {
                var a = chart.Busy("A", _ => chart.Write("work"));
                a.Event(Go).Target(a);
                chart.StartAt(a);
            },
            "aborted -A +A work"
        },
        {
            "without target", chart =>
            {
                var a = chart.Busy("A");
                a.Event(Go).Effect(() => chart.Write("first")).Effect(() => chart.Write("second"));
                a.Event(Go).Target(chart.State("never"));
                chart.StartAt(a);
            },
            "first second"
        },
        {
            "from a sub-state to the outside", chart =>
            {
                var p = chart.State("P");
                var c = chart.Inside(p).State("C");
                var d = chart.Inside(c).State("D");
                d.Event(Go).Effect(() => chart.Write("effect")).Target(chart.State("Q"));
                chart.StartAt(d);
            },
            "-D -C -P effect +Q"
        },
        {
            "from outside to a sub-state", chart =>
            {
                var a = chart.State("A");
                var p = chart.State("P");
                var c = chart.Inside(p).State("C");
                chart.Inside(p).StartAt(chart.Inside(p).State("never"));
                chart.Inside(c).StartAt(chart.Inside(c).State("D"));
                a.Event(Go).Target(c);
                chart.StartAt(a);
            },
            "-A +P +C +D"
        },
        {
            "from a state to its own sub-state", chart =>
            {
                var p = chart.State("P");
                var c = chart.Inside(p).State("C");
                chart.Inside(p).StartAt(c);
                chart.Inside(c).StartAt(chart.Inside(c).State("D"));
                p.Event(Go).Target(chart.Inside(p).State("E"));
                chart.StartAt(p);
            },
            "-D -C +E"
        },
        {
            "from a sub-state to the state around it", chart =>
            {
                var p = chart.State("P");
                var c = chart.Inside(p).State("C");
                chart.Inside(p).StartAt(c);
                c.Event(Go).Target(p);
                chart.StartAt(p);
            },
            "-C -P +P +C"
        },
        {
            "from a state whose sub-charts still run", chart =>
            {
                var p = chart.State("P");
                var c = chart.Inside(p).State("C");
                chart.Inside(p).StartAt(c);
                chart.Inside(p).Plain.OnAbort(() => chart.Write("P aborted"));
                chart.Inside(c).StartAt(chart.Inside(c).State("D"));
                chart.Inside(c).Plain.OnAbort(() => chart.Write("C aborted"));
                p.Event(Go).Target(chart.State("Q"));
                chart.StartAt(p);
            },
            "C aborted P aborted -D -C -P +Q"
        },
    };

    [Theory]
    [MemberData(nameof(Transitions))]
    public void A_transition_leaves_from_the_inside_and_enters_from_the_outside(string transition, Action<Editor> definition, string expected)
    {
        var chart = new RecordedChart(definition);
        chart.Start();
        Assert.Equal($"{transition}: {expected}", $"{transition}: {chart.Trigger(Go)}");
    }
}
