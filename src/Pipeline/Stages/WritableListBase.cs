/*
 * Builds each loop from Count, the indexer, Rewrite and RemoveAt, so a storage class supplies just
 * those and the two-argument Append.
 */
namespace Pallmere.Pipeline;

/// <summary>Implements the loops for any kind of storage.</summary>
public abstract class WritableListBase<T> : IWritableList<T>
{
    public abstract int Count { get; }

    public abstract T this[int index] { get; set; }

    public void IterateWrite(Func<T, T> writer)
    {
        for (var index = 0; index < Count; index++)
            Rewrite(index, writer(this[index]));
    }

    public void IterateRemove(Func<T, bool> remover)
    {
        // Going backwards keeps the indexes still to visit valid after RemoveAt; going forwards,
        // removing index 2 would skip the record that moves down from 3.
        for (var index = Count - 1; index >= 0; index--)
        {
            if (remover(this[index]))
                RemoveAt(index);
        }
    }

    public void Append(T newValue) =>
        throw new NotSupportedException("Not allowed, use Append(T newValue, Key zoneType) instead");

    public abstract void Append(T newValue, Key zoneType);

    public bool ConditionalWrite(Func<T, bool> condition, Func<T, T> writer)
    {
        if (!this.TryFindIndexReadOnly(condition, out var index))
            return false;
        Rewrite(index, writer(this[index]));
        return true;
    }

    public IEnumerator<T> GetEnumerator()
    {
        // Count is read again at each step, so the loop notices a changed length instead of
        // throwing as a List<T> enumerator would.
        for (var index = 0; index < Count; index++)
            yield return this[index];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected abstract void Rewrite(int index, T value);

    protected abstract void RemoveAt(int index);
}
