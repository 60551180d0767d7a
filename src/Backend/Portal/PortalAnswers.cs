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

public sealed class PortalPrivacySettings
{
    public bool? Accepted3rdPartyAds { get; set; }
    public bool? Accepted3rdPartyPixels { get; set; }
    public bool? AcceptedAdjustEvents { get; set; }
    public bool? AcceptedEmailsOption { get; set; }
}

public enum ChangeEmailState
{
    NONE = 0,
    ACTIVE = 1,
    PENDING = 2,
    CONFIRMED = 3,
    ROLLED_BACK = 4,
}

public sealed class PortalGetEmailChangeStateResponse
{
    public ChangeEmailState State { get; set; }
    public string? OldAnonymizedEmail { get; set; }
    public string? NewAnonymizedEmail { get; set; }

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public DateTime ProcessTimeoutDate { get; set; }
}

internal static class PortalAnswer
{
    /// <summary>Reads an object, or returns null. The reader's error isn't logged, because it may quote a secret.</summary>
    public static T? FromJson<T>(string json)
        where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
