/*
 * Numbers events from a shared counter, so that two events of the same name stay distinct; the
 * name is only for display.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart;

internal sealed class StateChartEvent(string? name) : IStateChartEvent
{
    private static int _instanceCounter;

    private readonly int _id = _instanceCounter++;

    public bool Equals(IStateChartEvent? other) => ((StateChartEvent)other!)._id == _id;

    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => _id;

    public override string ToString() => name ?? $"event_{_id}";
}
