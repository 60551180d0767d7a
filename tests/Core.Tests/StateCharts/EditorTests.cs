/*
 * Checks what the editor accepts while a chart is described and how it numbers the vertices.
 * Create runs the description before it returns the chart, so mistakes come out of Create itself,
 * whether a single call is wrong or the chart as a whole is incomplete. After that the chart is
 * closed to changes.
 */
namespace Pallmere.Core.Tests.StateCharts;

public sealed class EditorTests
{
    /// <summary>
    /// Each row pairs the exact text of the error with a description that causes it. The limits are
    /// tried with 65,536 items, one more than allowed.
    /// </summary>
    public static readonly TheoryData<string, StateChartEditDelegate> Mistakes = new()
    {
        { "Duplicated inital vertex", chart => Repeat(2, () => chart.Initial()) },
        { "Error, can't have transition", chart => chart.Final().Transition() },
        { "Error, can't have transition", chart => chart.Terminate().Transition() },
        { "No transition leads to the Fork 'twins'", chart => chart.Fork("twins") },
        { "No transition leads to the Join 'reunion'", chart => chart.Join("reunion") },
        { "A state chart holds at most 65535 vertices", chart => Repeat(65_536, () => chart.State()) },
        { "A state chart holds at most 65535 transitions", chart => Repeat(65_536, chart.State().Transition) },
        { "A state chart holds at most 65535 actions, conditions or events", chart => AddEntries(65_536, chart.State()) },
    };

    [Theory]
    [MemberData(nameof(Mistakes))]
    public void A_mistake_in_a_description_is_refused(string message, StateChartEditDelegate description)
    {
        var error = Assert.Throws<InvalidOperationException>(() => StateChartFactory.Create(description));
        Assert.Equal(message, error.Message);
    }

    [Fact]
    public void A_built_chart_can_not_be_changed()
    {
        IStateChartStateEditor? state = null;
        var chart = StateChartFactory.Create(editor => state = editor.State());

        Assert.Same(chart, state!.StateChart);
        Assert.Throws<InvalidOperationException>(() => state.Entry(() => { }));
    }

    [Fact]
    public void Vertices_are_numbered_across_all_levels()
    {
        List<int> entered = [];
        var chart = StateChartFactory.Create(editor =>
        {
            // The order of creation counts, not the level: outer is 0, inner 1 and last 2. The
            // initial and final vertices are created later and are not reported as entered.
            var outer = editor.State();
            var inner = outer.Nest().State();
            var last = editor.State();
            editor.Initial().Transition().Target(inner);
            outer.Transition().Target(last);
            inner.Transition().Target(outer.Nest().Final());
        });
        chart.StateEntryEvent += (_, vertex) => entered.Add(vertex.Id);
        chart.Start();

        Assert.Equal([0, 1, 2], entered);
    }

    private static void AddEntries(int count, IStateChartStateEditor state) => Repeat(count, () => state.Entry(() => { }));

    private static void Repeat(int count, Action action)
    {
        for (var i = 0; i < count; i++) action();
    }

    /// <summary>
    /// The braces matter: without them the lambda would return a value and fit this overload
    /// better, so the method would call itself without end.
    /// </summary>
    private static void Repeat<T>(int count, Func<T> create) => Repeat(count, () => { create(); });
}
