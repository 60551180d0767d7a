namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>
/// Stores a list for each vertex or transition in one array. A farm has hundreds of charts, and most of these lists are empty.
/// </summary>
internal readonly struct SharedLists<T>(T[] items, ushort[] starts)
{
    public ReadOnlySpan<T> Of(int owner) => items.Length == 0 ? [] : items.AsSpan(starts[owner]..starts[owner + 1]);
}
