namespace Pallmere.Backend.Network;

internal static class HttpRequestExtensions
{
    /// <summary>Even a request without payload gets a content: one that has none is sent again when its connection breaks.</summary>
    public static void SetRawDataFromPayload(this HttpRequestMessage request, object? payload) =>
        request.Content = new ByteArrayContent(payload as byte[] ?? Encoding.UTF8.GetBytes(payload as string ?? ""));

    /// <summary>Values aren't validated, since servers want a bare hash where the standard wants quotes. They just may not start a new header.</summary>
    public static void SetHeaders(this HttpRequestMessage request, HttpHeaders? headers)
    {
        foreach (var (name, values) in headers ?? [])
        {
            if (values.Exists(value => value.AsSpan().ContainsAny('\r', '\n')))
                throw new FormatException($"The value of the header {name} contains a line break.");

            if (!request.Headers.TryAddWithoutValidation(name, values) && !request.Content!.Headers.TryAddWithoutValidation(name, values))
                throw new FormatException($"{name} is no name for a header.");
        }
    }
}
