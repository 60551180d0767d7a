namespace Pallmere.Backend.Network;

internal static class JsonHeaders
{
    /// <summary>A copy that sends and asks for JSON, unless the given headers say otherwise.</summary>
    public static HttpHeaders AddedTo(HttpHeaders? headers)
    {
        var all = new HttpHeaders(headers ?? []);
        all.TryAdd("Content-Type", ["application/json"]);
        all.TryAdd("Accept", ["application/json"]);
        return all;
    }
}
