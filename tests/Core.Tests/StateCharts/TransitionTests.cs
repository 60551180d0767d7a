/*
 * Checks which transition a chart takes and in what order it exits, acts and enters. The table
 * sends one Go through charts of different shapes, and the single tests cover conditions, events,
 * several active states and completion. RecordedChart turns a step into a line of words: exits go
 * from the inside out, effects follow, then entries from the outside in, and work starts last. The
 * test of memory use builds its chart without the recorder, which would allocate by itself.
 */
using static Pallmere.Core.Tests.StateCharts.RecordedChart;

namespace Pallmere.Core.Tests.StateCharts;

public sealed class TransitionTests
{
    /// <summary>
    /// A row holds its description, the chart and the words expected for Go. What the start records
    /// isn't part of them, since the record is cleared before each call.
    /// </summary>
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
                // The work of A is still open when Go arrives, so it is aborted before the exit
                // and begins anew after the entry.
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
                // Without a target A is neither left nor entered, and its open work goes on. The
                // second transition for Go is not taken, as the first one has no condition.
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
                // P is entered on the way to C, so its own initial vertex is skipped. C is the
                // target itself, so its initial vertex leads on to D.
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
                // The target lies within P, so P is neither left nor entered and just C and D are
                // exited.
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
                // In this direction P is left and entered again. It then begins with its initial
                // vertex, which leads back to C.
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
                // Both sub-charts are told of the abort before the first state is exited, the
                // inner one first.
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
    public void A_transition_leaves_from_the_inside_and_enters_from_the_outside(
        string transition, Action<Editor> definition, string expected)
    {
        var chart = new RecordedChart(definition);
        chart.Start();
        Assert.Equal($"{transition}: {expected}", $"{transition}: {chart.Trigger(Go)}");
    }

    [Fact]
    public void The_first_transition_whose_conditions_hold_is_taken()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.State("A");
            a.Event(Back).Condition(() => Test("other event", true)).Target(a);
            // Conditions are asked in order up to the first that fails, so the second one here is
            // not asked. The transition for Back isn't asked at all, and neither is the one after
            // the match.
            a.Event(Go).Condition(() => Test("no", false)).Condition(() => Test("never", true)).Target(a);
            a.Event(Go).Condition(() => Test("yes", true)).Condition(() => Test("yes too", true)).Target(chart.State("B"));
            a.Event(Go).Condition(() => Test("never", true)).Target(a);
            chart.StartAt(a);

            bool Test(string condition, bool holds)
            {
                chart.Write(condition);
                return holds;
            }
        });
        chart.Start();

        Assert.Equal("no yes yes too -A +B", chart.Trigger(Go));
    }

    [Fact]
    public void One_transition_can_wait_for_several_events()
    {
        var chart = new RecordedChart(chart =>
        {
            var a = chart.State("A");
            a.Events(Go, Back).Effect(() => chart.Write("effect"));
            chart.StartAt(a);
        });
        chart.Start();

        Assert.Equal("effect", chart.Trigger(Go));
        Assert.Equal("effect", chart.Trigger(Back));
        // Events are told apart by object, not by name: another event called go has no effect.
        Assert.Equal("", chart.Trigger(StateChartFactory.CreateEvent("go")));
    }

    [Fact]
    public void One_event_can_move_several_active_states_in_phases()
    {
        var chart = new RecordedChart(chart =>
        {
            var fork = chart.Plain.Fork();
            foreach (var name in new[] { "A", "B" })
            {
                var state = chart.State(name);
                // Both exits come before the effects, and these before the entries and the work.
                // Exits and effects take B first, entries and work A first.
                state.Event(Go).Effect(() => chart.Write($"from {name}")).Target(chart.Busy($"{name}2", _ => chart.Write($"{name}2 works")));
                fork.Transition().Target(state);
            }
            var internalOnly = chart.State("C");
            // With no target there is nothing to leave, and this effect runs before the exits of A
            // and B.
            internalOnly.Event(Go).Effect(() => chart.Write("internal"));
            fork.Transition().Target(internalOnly);
            chart.StartAt(fork);
        });

        Assert.Equal("+C +B +A", chart.Start());
        Assert.Equal("internal -B -A from B from A +A2 +B2 A2 works B2 works", chart.Trigger(Go));
    }

    [Fact]
    public void A_state_whose_sub_state_was_entered_directly_reacts_once()
    {
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            var c = chart.Inside(p).State("C");
            p.Event(Go).Effect(() => chart.Write("effect")).Target(chart.Inside(p).State("D"));
            // P becomes active because its sub-state is the target. If the start registered it
            // twice, the effect would be recorded twice.
            chart.StartAt(c);
        });
        chart.Start();

        Assert.Equal("-C effect +D", chart.Trigger(Go));
    }

    [Fact]
    public void A_completed_state_can_run_its_sub_chart_once_more()
    {
        var rounds = 0;
        var chart = new RecordedChart(chart =>
        {
            var p = chart.State("P");
            var c = chart.Inside(p).State("C");
            chart.Inside(p).StartAt(c);
            c.Transition().Target(chart.Inside(p).Plain.Final());
            // The count rises each time the sub-chart ends: 1 and 2 lead back to C, 3 fails and
            // leaves the way to Q. C lies inside P, so P is not exited in between.
            p.Transition().Condition(() => ++rounds < 3).Target(c);
            p.Transition().Target(chart.State("Q"));
            chart.StartAt(p);
        });

        Assert.Equal("+P +C -C +C -C +C -C -P +Q", chart.Start());
    }

    [Fact]
    public void A_warm_step_allocates_nothing()
    {
        var chart = StateChartFactory.Create(editor =>
        {
            var p = editor.State();
            var q = editor.State();
            var choice = editor.Choice();
            var inP = p.Nest();
            editor.Initial().Transition().Target(p);
            inP.Initial().Transition().Target(inP.State());
            p.Event(Go).Condition(() => true).Effect(() => { }).Target(choice);
            choice.Transition().Target(q);
            q.Entry(() => { });
            q.Event(Go).Target(p);
        });
        chart.Start();
        // These rounds come before the measurement so that one-time costs, such as compiling the
        // methods on first use, don't count.
        Switch(100);

        // The counter covers the current thread alone, so tests that run in parallel don't disturb
        // it. Anything that allocates on this thread between the two readings makes the test fail.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Switch(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Switch(int times)
        {
            for (var i = 0; i < times; i++) chart.Trigger(Go);
        }
    }
}
