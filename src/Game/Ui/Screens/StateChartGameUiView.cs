namespace Pallmere.Game.Ui;

/// <summary>A screen with a chart that runs while the screen is open. The chart starts again each time.</summary>
public abstract class StateChartGameUiView : GameUiView, IStateChartSetup
{
    private readonly IStateChartEvent _closeEvent = StateChartFactory.CreateEvent("evClose");

    protected IStateChart Statemachine { get; private set; } = null!;

    public virtual void SetupStateChart(IStateChartEditor editor)
    {
        var view = editor.StateUntil("GameUiViewState", _closeEvent);
        SetupGameUiStateChart(view.Nest());
    }

    /// <summary>Describes the chart. It starts at its initial vertex each time the screen opens.</summary>
    protected abstract void SetupGameUiStateChart(IStateChartEditor editor);

    /// <summary>Called once, when the chart has been created.</summary>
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
