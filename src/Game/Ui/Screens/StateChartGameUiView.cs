namespace Pallmere.Game.Ui;


/// <summary>A screen with a chart that runs while it is open. Each opening begins it anew.</summary>
public abstract class StateChartGameUiView : GameUiView, IStateChartSetup
{
    private readonly IStateChartEvent _closeEvent = StateChartFactory.CreateEvent("evClose");

    protected IStateChart Statemachine { get; private set; } = null!;

    public virtual void SetupStateChart(IStateChartEditor editor)
    {
        var view = editor.StateUntil("GameUiViewState", _closeEvent);
        SetupGameUiStateChart(view.Nest());
    }

    /// <summary>The inside of the chart. Its initial vertex is where each opening begins.</summary>
    protected abstract void SetupGameUiStateChart(IStateChartEditor editor);

    /// <summary>Once, when the chart exists.</summary>
    protected virtual void OnViewLoaded() { }

    protected override void OnLoaded()
    {
        Statemachine = StateChartFactory.Create(SetupStateChart);
        OnViewLoaded();
    }

    protected override void OnOpeningView() => Statemachine.Start();

    protected override void OnClosed()
    {
        if (Statemachine.Handler.Started)
            Statemachine.Trigger(_closeEvent);
    }
}
