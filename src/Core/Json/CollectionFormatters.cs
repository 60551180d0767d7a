namespace Pallmere.Core.Json;

/// <summary>A JSON array. What differs between the collections is how the elements read become one.</summary>
public abstract class SequenceFormatter<TCollection, T> : IJsonFormatter<TCollection>
    where TCollection : IEnumerable<T>
{
    // Not the shared pool: that is compiled anew for each of some hundred element types, a second of work at every start.
    private object? _spareElements;

    public void Serialize(JsonTokenWriter writer, in TCollection value, CompositeResolver resolver)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        var formatter = resolver.GetFormatter<T>();
        var separator = "["u8;
        foreach (var element in value)
        {
            writer.WriteRaw(separator);
            formatter.Serialize(writer, element, resolver);
            separator = ","u8;
        }

        writer.WriteRaw(separator is [(byte)'['] ? "[]"u8 : "]"u8);
    }

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out TCollection value)
    {
        if (reader.ReadIsNull())
        {
            value = default!;
            return;
        }

        reader.Read('[');
        var count = 0;
        value = reader.ReadElement(']', ref count) ? ReadElements(ref reader, resolver) : Create([]);
    }

    /// <summary>The array is the collection's own.</summary>
    protected abstract TCollection Create(T[] elements);

    /// <summary>Elements are gathered in a borrowed array: the collection is then made in its final size.</summary>
    private TCollection ReadElements(ref JsonTokenReader reader, CompositeResolver resolver)
    {
        var formatter = resolver.GetFormatter<T>();
        var elements = (T[]?)Interlocked.Exchange(ref _spareElements, null) ?? new T[4];
        var count = 1;
        do
        {
            if (count > elements.Length)
                elements = Copy(elements, elements.Length, elements.Length * 2);
            formatter.Deserialize(ref reader, resolver, out elements[count - 1]);
        }
        while (reader.ReadElement(']', ref count));

        var collection = Create(Copy(elements, count, count));
        Array.Clear(elements, 0, count);
        _spareElements = elements;
        return collection;
    }

    private static T[] Copy(T[] elements, int count, int length)
    {
        var copy = new T[length];
        Array.Copy(elements, copy, count);
        return copy;
    }
}

public sealed class ListFormatter<T> : SequenceFormatter<List<T>, T>
{
    protected override List<T> Create(T[] elements) => elements.Length == 0 ? new() : new(elements);
}

public sealed class InterfaceListFormatter<T> : SequenceFormatter<IList<T>, T>
{
    protected override IList<T> Create(T[] elements) => new List<T>(elements);
}

public sealed class HashSetFormatter<T> : SequenceFormatter<HashSet<T>, T>
{
    protected override HashSet<T> Create(T[] elements) => new(elements);
}

public sealed class ArrayFormatter<T> : SequenceFormatter<T[], T>
{
    protected override T[] Create(T[] elements) => elements;
}

public sealed class EnumerableFormatter<T> : SequenceFormatter<IEnumerable<T>, T>
{
    protected override IEnumerable<T> Create(T[] elements) => elements;
}
