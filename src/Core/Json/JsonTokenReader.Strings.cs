using System.Buffers;
using System.Globalization;
using System.Text;

namespace Pallmere.Core.Json;

public ref partial struct JsonTokenReader
{
    public string? ReadString()
    {
        if (ReadIsNull())
            return null;

        var text = ReadStringToken();
        return text.Contains((byte)'\\') ? Unescape(text) : Encoding.UTF8.GetString(text);
    }

    /// <summary>Reads a string as UTF-8. It is only copied if it contains escapes.</summary>
    public ReadOnlySpan<byte> ReadText()
    {
        var text = ReadStringToken();
        return text.Contains((byte)'\\') ? Encoding.UTF8.GetBytes(Unescape(text)) : text;
    }

    /// <summary>Throws unless the next token is a string, as every key must be.</summary>
    public void RequireText()
    {
        if (PeekToken() != '"')
            throw Unexpected("String Begin Token");
    }

    private ReadOnlySpan<byte> ReadStringToken()
    {
        RequireText();
        return ReadRawText();
    }

    /// <summary>Reads what stands between the quotes. The reader must be at the first quote.</summary>
    private ReadOnlySpan<byte> ReadRawText(string? missingEnd = null)
    {
        var text = _json[(_position + 1)..];
        for (var length = 0; ; length += 2)
        {
            var step = text[length..].IndexOfAny((byte)'"', (byte)'\\');
            length += step;
            if (step < 0 || text[length] == '\\' && length + 2 > text.Length)
                throw NoEnd(missingEnd);

            if (text[length] == '\\')
                continue;

            _position += length + 2;
            return text[..length];
        }
    }

    private JsonFormatException NoEnd(string? message)
    {
        _position = _json.Length;
        return message is null ? Unexpected("String End Token") : new JsonFormatException(message);
    }

    private static string Unescape(ReadOnlySpan<byte> text)
    {
        // The text without escapes is never longer than the text with them.
        var characters = ArrayPool<char>.Shared.Rent(text.Length);
        var length = 0;
        for (int escape; (escape = text.IndexOf((byte)'\\')) >= 0;)
        {
            length += Encoding.UTF8.GetChars(text[..escape], characters.AsSpan(length));
            characters[length++] = ReadEscape(text[(escape + 1)..], out var used);
            text = text[(escape + 1 + used)..];
        }

        length += Encoding.UTF8.GetChars(text, characters.AsSpan(length));
        var result = new string(characters, 0, length);
        ArrayPool<char>.Shared.Return(characters);
        return result;
    }

    private static char ReadEscape(ReadOnlySpan<byte> escape, out int used)
    {
        used = escape[0] == 'u' ? 5 : 1;
        return (char)escape[0] switch
        {
            '"' or '\\' or '/' => (char)escape[0],
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => ReadHex(escape[1..]),
            _ => throw new JsonFormatException("Bad JSON escape."),
        };
    }

    private static char ReadHex(ReadOnlySpan<byte> digits)
    {
        if (digits.Length >= 4 && ushort.TryParse(digits[..4], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return (char)value;

        var bad = digits.IndexOfAnyExcept("0123456789abcdefABCDEF"u8);
        throw new JsonFormatException($"Invalid Character{(bad < 0 ? '"' : (char)digits[bad])}");
    }
}
