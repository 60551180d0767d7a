namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>A list for each vertex or transition, all in one array: a farm has hundreds of charts, and most of their lists are empty.</summary>
internal readonly struct SharedLists<T>(T[] items, ushort[] starts)
{
    public ReadOnlySpan<T> Of(int owner) => items.Length == 0 ? [] : items.AsSpan(starts[owner]..starts[owner + 1]);
}
