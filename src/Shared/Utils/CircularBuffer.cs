namespace Pallmere.Shared.Utils;

/// <summary>
/// Keeps the newest items. Only the indexer counts by age: everything else goes through the slots in the order of the array, including
/// empty ones.
/// </summary>
public sealed class CircularBuffer<T>(int size) : ICollection<T>
{
    private readonly T[] _buffer = new T[size];
    private int _index;

    public int Count { get; private set; }
    public bool IsReadOnly => false;

    /// <param name="index">The age of the item, where 0 is the oldest.</param>
#pragma warning disable CA2201 // It stands in for an array.
    public T this[int index] => index >= 0 && index < Count
        ? _buffer[(index + _index) % Count]
        : throw new IndexOutOfRangeException($"Index {index} exceeds the size of the circular buffer: Size: {Count}");
#pragma warning restore CA2201

    public void Add(T item)
    {
        _buffer[_index] = item;
        _index = (_index + 1) % size;
        Count = Math.Min(Count + 1, size);
    }

    public void Clear()
    {
        Array.Clear(_buffer);
        _index = 0;
        Count = 0;
    }

    public bool Contains(T item) => Array.IndexOf(_buffer, item) >= 0;

    public void CopyTo(T[] array, int arrayIndex) => Array.Copy(_buffer, 0, array, arrayIndex, Count);

    public bool Remove(T item)
    {
        Log.Error("Not implemented.");
        return false;
    }

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)_buffer).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
