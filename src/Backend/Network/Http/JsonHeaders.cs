namespace Pallmere.Backend.Network;

internal static class JsonHeaders
{
    /// <summary>A copy that sends and asks for JSON, unless the given headers say otherwise.</summary>
    public static Dictionary<string, List<string>> AddedTo(Dictionary<string, List<string>>? headers)
    {
        var all = new Dictionary<string, List<string>>(headers ?? []);
        all.TryAdd("Content-Type", ["application/json"]);
        all.TryAdd("Accept", ["application/json"]);
        return all;
    }
}
