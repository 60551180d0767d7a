using System.Text;

namespace Pallmere.Core.Json;

/// <summary>
/// Walks over a JSON text in UTF-8, one token at a time. White space and comments may stand between tokens.
/// </summary>
public ref partial struct JsonTokenReader
{
    private readonly ReadOnlySpan<byte> _json;
    private int _position;

    public JsonTokenReader(ReadOnlySpan<byte> json)
    {
        _json = json;
        _position = json.StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0;
    }

    /// <summary>
    /// Moves to the next known member of a record, and returns false after its closing brace. <paramref name="member"/> is the last member
    /// that was read, and -1 at first. Unknown members are skipped.
    /// </summary>
    public bool ReadMember(MemberTable members, ref int member)
    {
        // Documents nearly always have their keys in order and without white space, so the next expected key is tried first.
        var expected = members.TextBefore(member + 1);
        if (!_json[_position..].StartsWith(expected))
            return FindMember(members, ref member);

        _position += expected.Length;
        return ++member < members.Count;
    }

    public bool ReadIsNull()
    {
        if (PeekToken() != 'n')
            return false;

        ReadLiteral("null"u8);
        return true;
    }

    /// <summary>Reads null. Interfaces and abstract records can't be created, so nothing else can be read for them.</summary>
    public void ReadNullOfWriteOnly()
    {
        if (!ReadIsNull())
            throw new JsonFormatException("generated serializer for IInterface does not support deserialize.");
    }

    /// <summary>Moves to the next element of an array or object, and returns false after its end.</summary>
    public bool ReadElement(char end, ref int count)
    {
        if (PeekToken() == end)
        {
            _position++;
            return false;
        }

        if (count++ > 0)
            Read(',');
        return true;
    }

    /// <summary>Reads a punctuation mark.</summary>
    public void Read(char mark)
    {
        if (PeekToken() != mark)
            throw Unexpected(mark.ToString());

        _position++;
    }

    /// <summary>The first character of the next token, or '\0' at the end of the text.</summary>
    public char PeekToken()
    {
        if (_position < _json.Length && _json[_position] > ' ' && _json[_position] != '/')
            return (char)_json[_position];

        SkipSpace();
        return _position < _json.Length ? (char)_json[_position] : '\0';
    }

    /// <summary>Skips one value with everything in it. This doesn't recurse, because a hostile text may be nested to any depth.</summary>
    public void SkipValue()
    {
        // The closing marks of everything that is open, the innermost last.
        Span<char> ends = stackalloc char[32];
        var depth = 0;
        do
        {
            var count = 1;
            if (PeekToken() is ('{' or '[') and var start)
            {
                if (depth == ends.Length)
                    ends = (char[])[.. ends, .. ends];
                ends[depth++] = start == '{' ? '}' : ']';
                _position++;
                count = 0;
            }
            else
            {
                SkipScalar();
            }

            while (depth > 0 && !ReadElement(ends[depth - 1], ref count))
            {
                depth -= 1;
                count = 1;
            }

            if (depth > 0 && ends[depth - 1] == '}')
                ReadName();
        }
        while (depth > 0);
    }

    public bool ReadBoolean()
    {
        if (PeekToken() is not ('t' or 'f'))
            throw Unexpected("true | false");

        var value = _json[_position] == 't';
        ReadLiteral(value ? "true"u8 : "false"u8);
        return value;
    }

    private void SkipScalar()
    {
        switch (PeekToken())
        {
            case '"':
                ReadRawText();
                break;
            case 'n':
                ReadLiteral("null"u8);
                break;
            case 't' or 'f':
                ReadBoolean();
                break;
            default:
                ReadNumber(out _);
                break;
        }
    }

    private bool FindMember(MemberTable members, ref int member)
    {
        var count = member + 1;
        if (count == 0)
            ReadStartOfRecord();

        while (ReadElement('}', ref count))
        {
            var name = ReadName();
            if (members.Find(name, member + 1) is >= 0 and var known)
            {
                member = known;
                return true;
            }

            SkipValue();
        }

        return false;
    }

    private void ReadStartOfRecord()
    {
        if (ReadIsNull())
            throw new JsonFormatException("typecode is null, struct not supported");

        Read('{');
    }

    /// <summary>Reads a key as it is written between its quotes. A key with escapes matches no member.</summary>
    private ReadOnlySpan<byte> ReadName()
    {
        if (PeekToken() != '"')
            throw Unexpected("\"");

        var name = ReadRawText("not found end string.");
        Read(':');
        return name;
    }

    private void ReadLiteral(ReadOnlySpan<byte> literal)
    {
        if (!_json[_position..].StartsWith(literal))
            throw Unexpected(literal is [(byte)'n', ..] ? "null" : "true | false");

        _position += literal.Length;
    }

    private void SkipSpace()
    {
        while (_position < _json.Length)
        {
            if (_json[_position] is (byte)' ' or (byte)'\t' or (byte)'\r' or (byte)'\n')
                _position++;
            else if (_json[_position] == '/')
                SkipComment();
            else
                return;
        }
    }

    private void SkipComment()
    {
        var rest = _json[_position..];
        if (rest.StartsWith("//"u8))
            SkipPast(rest.IndexOfAny((byte)'\r', (byte)'\n'), 1, "Can not find end token of single line comment(\r or \n).");
        else if (rest.StartsWith("/*"u8))
            SkipPast(rest[2..].IndexOf("*/"u8), 4, "Can not find end token of multi line comment(*/).");
        else
            throw Unexpected("comment");
    }

    private void SkipPast(int end, int extra, string missing)
    {
        if (end < 0)
            throw new JsonFormatException(missing);

        _position += end + extra;
    }

    private readonly JsonFormatException Unexpected(string expected)
    {
        var actual = _position < _json.Length ? ((char)_json[_position]).ToString() : "end of text";
        return new JsonFormatException($"expected:'{expected}', actual:'{actual}', at offset:{_position}");
    }
}
