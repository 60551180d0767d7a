namespace Pallmere.Game.World;

/// <summary>A short list that keeps its smallest element first. Assigning an element through the indexer doesn't sort the list.</summary>
public sealed class SortedArray<TElement>(IComparer<TElement> comparer) : IList<TElement>, IEquatable<SortedArray<TElement>>
{
    private readonly List<TElement> _list = [];

    public int Count => _list.Count;

    public bool IsReadOnly => false;

    public TElement this[int index]
    {
        get => _list[index];
        set => _list[index] = value;
    }

    public void Add(TElement item)
    {
        _list.Add(item);
        _list.Sort(comparer);
    }

    /// <summary>Inserts the item at its sorted position and ignores the index.</summary>
    public void Insert(int index, TElement item)
    {
        _list.Insert(index, item);
        _list.Sort(comparer);
    }

    public TElement? First() => _list.Count > 0 ? _list[0] : default;

    public TElement? Pop()
    {
        var first = First();
        _list.RemoveAt(0);
        return first;
    }

    public bool Contains(TElement item) => _list.Contains(item);

    public int IndexOf(TElement item) => _list.IndexOf(item);

    public bool Remove(TElement item) => _list.Remove(item);

    public void RemoveAt(int index) => _list.RemoveAt(index);

    public void RemoveRange(int startIndex, int count) => _list.RemoveRange(startIndex, count);

    public void Clear() => _list.Clear();

    public void CopyTo(TElement[] array, int arrayIndex) => _list.CopyTo(array, arrayIndex);

    public IEnumerator<TElement> GetEnumerator() => _list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Returns whether both arrays share the same list.</summary>
    public bool Equals(SortedArray<TElement>? other) => other != null && ReferenceEquals(_list, other._list) && Count == other.Count;

    public override bool Equals(object? obj) => Equals(obj as SortedArray<TElement>);

    public override int GetHashCode() => _list.GetHashCode() * 397 ^ Count;
}
