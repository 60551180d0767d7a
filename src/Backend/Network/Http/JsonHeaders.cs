namespace Pallmere.Backend.Network;

internal static class JsonHeaders
{
    /// <summary>Returns a copy of the headers that sends and accepts JSON, unless they say something else.</summary>
    public static HttpHeaders AddedTo(HttpHeaders? headers)
    {
        var all = new HttpHeaders(headers ?? []);
        all.TryAdd("Content-Type", ["application/json"]);
        all.TryAdd("Accept", ["application/json"]);
        return all;
    }
}
