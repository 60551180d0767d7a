namespace Pallmere.Backend.Network;

internal static class HttpRequestExtensions
{
    /// <summary>
    /// Sets the content, even for a request without payload. A request without any content would be sent again when its connection breaks.
    /// </summary>
    public static void SetRawDataFromPayload(this HttpRequestMessage request, object? payload) =>
        request.Content = new ByteArrayContent(payload as byte[] ?? Encoding.UTF8.GetBytes(payload as string ?? ""));

    /// <summary>
    /// Sets headers without validating their values, because servers expect a plain hash where the standard expects quotes. Line breaks are
    /// refused, because they would begin another header.
    /// </summary>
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
