/*
 * Wraps an IList without copying it, so later changes to that list show through Count, the indexer
 * and both searches, while ToList makes a separate list.
 */
namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>A list that can be searched and copied, but not changed.</summary>
public readonly struct ReadOnlyList<T>
{
    private readonly IList<T> _list;
    private readonly IComparer<T> _comparer;

    public ReadOnlyList(IList<T> list, IComparer<T>? comparer = null)
    {
        _list = list;
        _comparer = comparer ?? Comparer<T>.Default;
    }

    public int Count => _list.Count;

    public T this[int index] => _list[index];

    public IEnumerator<T> GetEnumerator() => _list.GetEnumerator();

    public List<T> ToList() => [.. _list];

    /// <summary>
    /// A comparer result of 0 counts as a match, so equality follows the sort order and not Equals.
    /// The scan returns the first match, or -1.
    /// </summary>
    public int IndexOf(T searchItem)
    {
        var comparer = _comparer;
        return IndexOf(item => comparer.Compare(searchItem, item) == 0);
    }

    public int IndexOf(Func<T, bool> indexOfDelegate)
    {
        for (var i = 0; i < _list.Count; i++)
        {
            if (indexOfDelegate(_list[i]))
                return i;
        }

        return -1;
    }
}
