using System.Collections;

namespace SharpShuffleBag;

/// <summary>
/// Returns its items in random order, each once, and then begins again. The last item of a cycle can't be the first of the next, so that no
/// item comes twice in a row. In a new bag, the last of the given items can't come first.
/// </summary>
public sealed class ShuffleBag<T>(IEnumerable<T> items) : IEnumerable<T>
{
    // The items. Those that were returned in the current cycle are before the cursor.
    private readonly List<T> _items = [.. items];
    private IRandomRangeSource? _randomSource;

    public int Cursor { get; private set; }

    public int Size => _items.Count;

    public IRandomRangeSource RandomSource
    {
        get => _randomSource ?? IRandomRangeSource.Default;
        set => _randomSource = value ?? throw new ArgumentNullException(nameof(value));
    }

    /// <param name="markUsed">Whether the item is never returned again. After the last one, the bag has none left.</param>
    public T Next(bool markUsed)
    {
        if (Size == 0)
            throw new InvalidOperationException("Cannot call Next() on an empty bag. Add items before requesting values.");

        var max = Cursor == 0 ? Size - 1 : Size;
        var index = RandomSource.Range(Cursor, max);
        RandomSource.Verify(index, Cursor, max);

        var drawn = _items[index];
        _items[index] = _items[Cursor];
        _items[Cursor] = drawn;
        Cursor = markUsed ? Cursor + 1 : (Cursor + 1) % Size;
        return drawn;
    }

    public RandomEnumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Draws as many items as the bag contains. This changes the state of the bag.</summary>
    public struct RandomEnumerator(ShuffleBag<T> bag) : IEnumerator<T>
    {
        private int _index;

        public T Current { get; private set; } = default!;

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            var hasNext = _index < bag.Size;
            Current = hasNext ? bag.Next(markUsed: false) : default!;
            _index += hasNext ? 1 : 0;
            return hasNext;
        }

        public void Reset()
        {
            _index = 0;
            Current = default!;
        }

        public readonly void Dispose()
        {
        }
    }
}
