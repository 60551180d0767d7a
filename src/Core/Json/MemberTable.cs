using System.Text;

namespace Pallmere.Core.Json;

/// <summary>A record's keys in order, encoded once for writing and for finding them again.</summary>
public sealed class MemberTable
{
    private readonly byte[][] _names;
    private readonly byte[][] _texts;

    public MemberTable(params string[] names)
    {
        _names = Array.ConvertAll(names, Encoding.UTF8.GetBytes);
        _texts = [.. names.Select((name, index) => Encoding.UTF8.GetBytes((index == 0 ? '{' : ',') + $"\"{name}\":")), "}"u8.ToArray()];
    }

    public int Count => _names.Length;

    /// <summary>What stands before a member's value: brace or comma, key and colon. After the last one, the closing brace.</summary>
    public ReadOnlySpan<byte> TextBefore(int member) => _texts[member];

    /// <summary>Starts where a document in the usual order has its next key.</summary>
    public int Find(ReadOnlySpan<byte> name, int expected)
    {
        for (var step = 0; step < _names.Length; step++)
        {
            var index = (expected + step) % _names.Length;
            if (name.SequenceEqual(_names[index]))
                return index;
        }

        return -1;
    }
}
