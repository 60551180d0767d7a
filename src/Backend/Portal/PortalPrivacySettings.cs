namespace Pallmere.Backend.Portal;

public sealed class PortalPrivacySettings
{
    public bool? Accepted3rdPartyAds { get; set; }
    public bool? Accepted3rdPartyPixels { get; set; }
    public bool? AcceptedAdjustEvents { get; set; }
    public bool? AcceptedEmailsOption { get; set; }
}
