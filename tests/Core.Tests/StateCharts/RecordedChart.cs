namespace Pallmere.Core.Tests.StateCharts;

/// <summary>Records what a chart does: +A when state A is entered, -A when it is left, and everything that the test adds.</summary>
public sealed class RecordedChart
{
    public static readonly IStateChartEvent Go = StateChartFactory.CreateEvent("go");
    public static readonly IStateChartEvent Back = StateChartFactory.CreateEvent("back");

    private readonly List<string> _log = [];

    public RecordedChart(Action<Editor> definition)
    {
        Chart = StateChartFactory.Create(editor => definition(new Editor(this, editor)));
        Chart.FinishEvent += (_, _) => Write("finished");
        Chart.TerminateEvent += (_, _) => Write("terminated");
        Chart.StopEvent += (_, _) => Write("stopped");
        Chart.OnDoActivityAborted += _ => Write("aborted");
    }

    public IStateChart Chart { get; }

    public string Start() => Record(Chart.Start);
    public string Stop() => Record(Chart.Stop);
    public string Trigger(IStateChartEvent stateChartEvent) => Record(() => Chart.Trigger(stateChartEvent));

    /// <summary>Returns what is recorded during the action.</summary>
    public string Record(Action action)
    {
        _log.Clear();
        action();
        return string.Join(' ', _log);
    }

    private void Write(string word) => _log.Add(word);

    /// <summary>One level of the chart.</summary>
    public sealed class Editor(RecordedChart chart, IStateChartEditor editor)
    {
        public IStateChartEditor Plain => editor;

        public void Write(string word) => chart.Write(word);

        /// <summary>Adds a state that is complete as soon as it is entered.</summary>
        public IStateChartStateEditor State(string name)
        {
            var state = editor.State(name);
            state.Entry(() => Write($"+{name}"));
            state.Exit(() => Write($"-{name}"));
            return state;
        }

        /// <summary>Adds a state with an activity that the test can complete.</summary>
        public IStateChartStateEditor Busy(string name, Action<IStateChartDoActivity>? work = null)
        {
            var state = State(name);
            state.Do(activity => work?.Invoke(activity));
            return state;
        }

        /// <summary>Returns the chart inside the state.</summary>
        public Editor Inside(IStateChartStateEditor state) => new(chart, state.Nest());

        public void StartAt(IStateChartVertexEditor vertex) => editor.Initial().Transition().Target(vertex);
    }
}
