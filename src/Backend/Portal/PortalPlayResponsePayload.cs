namespace Pallmere.Backend.Portal;

/// <summary>The answer to a login or a registration. The reader ignores the case of its keys.</summary>
public sealed class PortalPlayResponsePayload
{
    public string? GameId { get; set; }
    public string? MarketId { get; set; }
    public int? WorldId { get; set; }
    public int? AccountId { get; set; }
    public string? Name { get; set; }
    public string? Nickname { get; set; }
    public string? Password { get; set; }
    public bool? Guest { get; set; }
    public bool? FirstLogin { get; set; }
    public string? CdnUrl { get; set; }
    public string? Url { get; set; }
    public string? SessionId { get; set; }
    public string? MasterLoginToken { get; set; }
    public string? DeviceToken { get; set; }
    public PortalPrivacySettings? PrivacySettings { get; set; }
    public List<string>? SocialLogins { get; set; }
    public string? AnonymizedMail { get; set; }
    public string? TransparencyAndConsent { get; set; }
    public Dictionary<string, string>? ClientAttributes { get; set; }
}
