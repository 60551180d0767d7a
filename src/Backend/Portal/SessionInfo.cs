/*
 * Copies the portal's answer to a login into read-only properties once, at construction. Missing
 * numbers, flags, privacy settings and login lists get defaults there, while missing texts and
 * client attributes stay null for the caller to test. Whether the login is cached is not in the
 * answer, so the creator passes it in.
 */
namespace Pallmere.Backend.Portal;

/// <summary>The account that is logged in, and the address and session of its game server.</summary>
public sealed class SessionInfo(PortalPlayResponsePayload answer, bool cached)
{
    public string? GameId { get; } = answer.GameId;
    public string? MarketId { get; } = answer.MarketId;
    public int WorldId { get; } = answer.WorldId ?? -1;
    public int AccountId { get; } = answer.AccountId ?? -1;
    public string? Name { get; } = answer.Name;
    public string? Nickname { get; } = answer.Nickname;
    public bool Guest { get; } = answer.Guest ?? false;
    public bool FirstLogin { get; } = answer.FirstLogin ?? false;
    public string? CdnUrl { get; } = answer.CdnUrl;

    /// <summary>The game server's base address.</summary>
    public string? Url { get; } = answer.Url;

    public string? SessionId { get; } = answer.SessionId;
    public string? MasterLoginToken { get; } = answer.MasterLoginToken;
    public string? DeviceToken { get; } = answer.DeviceToken;
    public PortalPrivacySettings PrivacySettings { get; } = answer.PrivacySettings ?? new();
    /// <summary>
    /// A name that ParseNetwork turns into null is dropped by OfType, so an unknown network
    /// shortens the list instead of making the whole session fail.
    /// </summary>
    public List<AuthNetwork> SocialLogins { get; } = [.. (answer.SocialLogins ?? []).Select(ParseNetwork).OfType<AuthNetwork>()];

    /// <summary>Whether the credentials are in the secure store.</summary>
    public bool Cached { get; } = cached;

    public string? AnonymizedMail { get; } = answer.AnonymizedMail;
    public string? TransparencyAndConsent { get; } = answer.TransparencyAndConsent;
    public Dictionary<string, string>? ClientAttributes { get; } = answer.ClientAttributes;

    /// <summary>
    /// Upper and lower case must match, but a text of digits also parses, even if no member has
    /// that number.
    /// </summary>
    private static AuthNetwork? ParseNetwork(string name) => Enum.TryParse<AuthNetwork>(name, out var network) ? network : null;
}
