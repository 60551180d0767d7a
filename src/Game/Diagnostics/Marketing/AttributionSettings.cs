namespace Pallmere.Game.Diagnostics;

/// <summary>The game's account with the attribution service.</summary>
/// <param name="ShortLinkHost">Where invitations lead, without scheme or path.</param>
public sealed record AttributionSettings(string ApiKey = "", string ApiSecret = "", string ShortLinkHost = "")
{
    public string FriendReferralLink => $"https://{ShortLinkHost}/E1kuy/uvm7?_dl=dozudevezovadov%3A%2F%2Fdeeplink.registration&_smtype=3";

    // Keeps key and secret out of logs.
    public override string ToString() => nameof(AttributionSettings);
}

public static class AttributionConstants
{
    public const string GuestSuccess = "guestlogin_success";
    public const string SignupSuccess = "signup_success";
    public const string TutorialCompletion = "tutorial";
    public const string Purchase = "purchase";
    public const string MediationPlatform = "pallmere";
    public const string AdCurrency = "USD";

    public static IReadOnlyList<string> RetentionTrackingTokens { get; } =
        ["retention_1h", "retention_3d", "retention_7d", "retention_15d", "retention_20d"];

    public static string GetUserId(string? marketId, string? playerId) => $"qyv_{marketId}_{playerId}";
}
