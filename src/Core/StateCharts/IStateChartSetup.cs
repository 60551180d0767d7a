namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>An object that describes a chart of its own.</summary>
public interface IStateChartSetup
{
    void SetupStateChart(IStateChartEditor editor);
}
