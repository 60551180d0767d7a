namespace Pallmere.Backend.Portal;

public sealed class PortalGetEmailChangeStateResponse
{
    public ChangeEmailState State { get; set; }
    public string? OldAnonymizedEmail { get; set; }
    public string? NewAnonymizedEmail { get; set; }

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public DateTime ProcessTimeoutDate { get; set; }
}
