using Newtonsoft.Json;

namespace Pallmere.Game.Diagnostics;

/// <summary>The data that an invitation carries to the friend's game.</summary>
public readonly record struct PallmerePassthroughLink(
    [property: JsonProperty("referringAccountId", DefaultValueHandling = DefaultValueHandling.Ignore)] int ReferringAccountId,
    [property: JsonProperty("market", NullValueHandling = NullValueHandling.Ignore)] string? Market)
{
    public string ToJson() => JsonConvert.SerializeObject(this);
}

/// <summary>The link with which the game was opened.</summary>
public sealed class DeepLink(string? passthroughJson)
{
    /// <summary>The account of the player who sent the invitation.</summary>
    public int? FriendReferral => GetPallmerePassthroughLink()?.ReferringAccountId;

    public string? Market => GetPallmerePassthroughLink()?.Market;

    public PallmerePassthroughLink? GetPallmerePassthroughLink()
    {
        try
        {
            return JsonConvert.DeserializeObject<PallmerePassthroughLink?>(passthroughJson ?? "");
        }
        catch (JsonException fault)
        {
            // Anyone can create a link, so an invalid one must not open the error screen.
            PallmereCoreLogger.Warning($"PallmerePassthroughLink could not be deserialized: {fault}.");
            return null;
        }
    }
}
