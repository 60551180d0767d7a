namespace Pallmere.Game.Diagnostics;

/// <summary>The game's account at the attribution service.</summary>
/// <param name="ShortLinkHost">The host name of invitation links.</param>
public sealed record AttributionSettings(string ApiKey = "", string ApiSecret = "", string ShortLinkHost = "")
{
    public string FriendReferralLink => $"https://{ShortLinkHost}/E1kuy/uvm7?_dl=dozudevezovadov%3A%2F%2Fdeeplink.registration&_smtype=3";

    // The text doesn't contain the key and the secret, because it may be logged.
    public override string ToString() => nameof(AttributionSettings);
}
