using System.Buffers;

namespace Pallmere.Backend.Network;

public interface IStompMessage
{
    string Command { get; }
    string Body { get; }

    /// <summary>Null for a header that isn't there.</summary>
    string? this[string key] { get; }

    void SetHeader(string key, string value);
    bool TryGetHeader(string key, [NotNullWhen(true)] out string? value);

    /// <summary>Null when a header holds a line break: the dialect has no escapes, so it would start another header.</summary>
    string? ToWireText();
}

/// <summary>A frame of the backend's STOMP dialect: nothing is escaped, and a body ends at its NUL, whatever "content-length" says.</summary>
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

    /// <summary>The frame as it is sent, but for the passcode.</summary>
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
