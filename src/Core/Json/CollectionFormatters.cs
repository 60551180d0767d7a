using System.Buffers;
using System.Runtime.CompilerServices;

namespace Pallmere.Core.Json;

/// <summary>A JSON array. What differs between the collections is how the elements read become one.</summary>
public abstract class SequenceFormatter<TCollection, T> : IJsonFormatter<TCollection>
    where TCollection : IEnumerable<T>
{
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
        var formatter = resolver.GetFormatter<T>();

        // Elements are gathered in a borrowed array: the collection is then made once, in its final size.
        var elements = ArrayPool<T>.Shared.Rent(16);
        var count = 0;
        while (reader.ReadElement(']', ref count))
        {
            if (count > elements.Length)
                elements = Grow(elements);
            formatter.Deserialize(ref reader, resolver, out elements[count - 1]);
        }

        value = Create(elements.AsSpan(0, count));
        Return(elements, count);
    }

    protected abstract TCollection Create(ReadOnlySpan<T> elements);

    private static T[] Grow(T[] elements)
    {
        var larger = ArrayPool<T>.Shared.Rent(elements.Length * 2);
        elements.CopyTo(larger, 0);
        Return(elements, elements.Length);
        return larger;
    }

    private static void Return(T[] elements, int used)
    {
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>())
            Array.Clear(elements, 0, used);

        ArrayPool<T>.Shared.Return(elements);
    }
}

public sealed class ListFormatter<T> : SequenceFormatter<List<T>, T>
{
    protected override List<T> Create(ReadOnlySpan<T> elements) => [.. elements];
}

public sealed class InterfaceListFormatter<T> : SequenceFormatter<IList<T>, T>
{
    protected override IList<T> Create(ReadOnlySpan<T> elements) => [.. elements];
}

public sealed class HashSetFormatter<T> : SequenceFormatter<HashSet<T>, T>
{
    protected override HashSet<T> Create(ReadOnlySpan<T> elements) => [.. elements];
}

public sealed class ArrayFormatter<T> : SequenceFormatter<T[], T>
{
    protected override T[] Create(ReadOnlySpan<T> elements) => elements.ToArray();
}

public sealed class EnumerableFormatter<T> : SequenceFormatter<IEnumerable<T>, T>
{
    protected override IEnumerable<T> Create(ReadOnlySpan<T> elements) => elements.ToArray();
}
