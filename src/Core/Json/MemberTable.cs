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

    /// <summary>The text before a member's value: the brace or comma, the key and the colon. The last text is the closing brace.</summary>
    public ReadOnlySpan<byte> TextBefore(int member) => _texts[member];

    /// <summary>Finds a member by its name. The search starts at the member that comes next in a document in the usual order.</summary>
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
