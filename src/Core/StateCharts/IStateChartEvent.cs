namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Something that charts react to. Every event is equal only to itself, whatever its name.</summary>
public interface IStateChartEvent : IEquatable<IStateChartEvent>;
