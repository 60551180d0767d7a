using System.Buffers;

namespace Pallmere.Backend.Network;

public interface IStompMessage
{
    string Command { get; }
    string Body { get; }

    /// <summary>The value of a header, or null if it is missing.</summary>
    string? this[string key] { get; }

    void SetHeader(string key, string value);
    bool TryGetHeader(string key, [NotNullWhen(true)] out string? value);

    /// <summary>
    /// The text of the frame, or null if a header contains a line break. The backend's dialect can't escape it, so it would begin another
    /// header.
    /// </summary>
    string? ToWireText();
}

/// <summary>
/// A frame of the backend's STOMP dialect. Nothing is escaped, and a body ends at its NUL character, whatever "content-length" says.
/// </summary>
public class StompMessage(string command, string body = "", IEnumerable<KeyValuePair<string, string>>? headers = null) : IStompMessage
{
    private static readonly SearchValues<char> EndsOfHeader = SearchValues.Create("\r\n\0");

    public string Command { get; } = command;

    public string Body { get; } = body;

    public OrderedDictionary<string, string> Headers { get; } = new(headers ?? []);

    public string? this[string key] => Headers.GetValueOrDefault(key);

    public static StompMessage FromMessage(string text)
    {
        using var lines = new StringReader(text);
        var command = lines.ReadLine() ?? "";

        var headers = new OrderedDictionary<string, string>();
        while (lines.ReadLine() is { Length: > 0 } line)
        {
            if (line.Split(':', 2) is [var name, var value])
                headers.TryAdd(name, value);
        }

        return new StompMessage(command, ReadBody(lines), headers);
    }

    public void SetHeader(string key, string value) => Headers[key] = value;

    public bool TryGetHeader(string key, [NotNullWhen(true)] out string? value) => Headers.TryGetValue(key, out value);

    public string? ToWireText() =>
        Headers.Any(header => (header.Key + header.Value).AsSpan().ContainsAny(EndsOfHeader)) ? null : Write(header => header.Value);

    /// <summary>The frame as it is sent, but without the passcode.</summary>
    public override string ToString() => Write(header => header.Key == StompHeaders.Passcode ? "***" : header.Value);

    private static string ReadBody(StringReader lines)
    {
        var body = new StringBuilder();
        while (lines.ReadLine() is { } line)
        {
            if (line.EndsWith('\0'))
                return body.Append(line.AsSpan(..^1)).ToString();

            body.Append(line).Append('\n');
        }

        return body.ToString();
    }

    private string Write(Func<KeyValuePair<string, string>, string> valueOf) =>
        $"{Command}\n{string.Concat(Headers.Select(header => $"{header.Key}:{valueOf(header)}\n"))}\n{Body}\0";
}
