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
