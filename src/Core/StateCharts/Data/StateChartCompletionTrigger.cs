namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>The event that every chart raises for itself when a state has completed.</summary>
internal static class StateChartCompletionTrigger
{
    public static IStateChartEvent CompletionTrigger { get; } = StateChartFactory.CreateEvent("CompletionTrigger");
}
