namespace Pallmere.Pipeline;

/// <summary>A list of records that can be changed or removed by callbacks.</summary>
public interface IWritableList<T> : IReadOnlyList<T>
{
    new T this[int index] { get; set; }

    void IterateWrite(Func<T, T> writer);

    /// <summary>Removes records. The callback is called for the last one first.</summary>
    void IterateRemove(Func<T, bool> remover);

    void Append(T newValue);

    void Append(T newValue, Key zoneType);

    /// <summary>Changes the first record that meets the condition. Returns false if none does.</summary>
    bool ConditionalWrite(Func<T, bool> condition, Func<T, T> writer);
}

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
        for (var index = 0; index < Count; index++)
            yield return this[index];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected abstract void Rewrite(int index, T value);

    protected abstract void RemoveAt(int index);
}

/// <summary>Changes the given list directly.</summary>
[Spare]
public sealed class WritableList<T>(IList<T> list) : WritableListBase<T>
{
    public override int Count => list.Count;

    public override T this[int index]
    {
        get => list[index];
        set => list[index] = value;
    }

    public override void Append(T newValue, Key zoneType) => list.Add(newValue);

    protected override void Rewrite(int index, T value) => list[index] = value;

    protected override void RemoveAt(int index) => list.RemoveAt(index);
}
