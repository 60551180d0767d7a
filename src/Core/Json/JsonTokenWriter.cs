using System.Buffers;
using System.Buffers.Text;
using System.Text;

namespace Pallmere.Core.Json;

/// <summary>Writes JSON in UTF-8 to a growing buffer, without white space.</summary>
public sealed class JsonTokenWriter
{
    private static readonly SearchValues<char> Escaped =
        SearchValues.Create([.. Enumerable.Range(0, ' ').Select(code => (char)code), '"', '\\']);

    private readonly ArrayBufferWriter<byte> _buffer = new(256);

    public ReadOnlySpan<byte> Written => _buffer.WrittenSpan;

    /// <summary>Writes text that is JSON already.</summary>
    public void WriteRaw(ReadOnlySpan<byte> json) => _buffer.Write(json);

    public void WriteNull() => WriteRaw("null"u8);

    public void Write(bool value) => WriteRaw(value ? "true"u8 : "false"u8);

    public void Write(long value)
    {
        Utf8Formatter.TryFormat(value, _buffer.GetSpan(20), out var length);
        _buffer.Advance(length);
    }

    public void Write(ulong value)
    {
        Utf8Formatter.TryFormat(value, _buffer.GetSpan(20), out var length);
        _buffer.Advance(length);
    }

    public void Write(float value) => WriteRaw(Encoding.UTF8.GetBytes(FloatText.Format(value)));

    public void Write(double value) => WriteRaw(Encoding.UTF8.GetBytes(FloatText.Format(value)));

    public void Write(string? value)
    {
        if (value is null)
        {
            WriteNull();
            return;
        }

        WriteRaw("\""u8);
        WriteEscaped(value);
        WriteRaw("\""u8);
    }

    private void WriteEscaped(ReadOnlySpan<char> text)
    {
        for (int special; (special = text.IndexOfAny(Escaped)) >= 0; text = text[(special + 1)..])
        {
            Encoding.UTF8.GetBytes(text[..special], _buffer);
            Encoding.UTF8.GetBytes(Escape(text[special]), _buffer);
        }

        Encoding.UTF8.GetBytes(text, _buffer);
    }

    private static string Escape(char character) => character switch
    {
        '\b' => "\\b",
        '\t' => "\\t",
        '\n' => "\\n",
        '\f' => "\\f",
        '\r' => "\\r",
        '"' or '\\' => $"\\{character}",
        _ => $"\\u{(int)character:X4}",
    };
}
