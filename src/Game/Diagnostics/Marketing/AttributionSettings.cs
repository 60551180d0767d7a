namespace Pallmere.Game.Diagnostics;

/// <summary>The game's account at the attribution service.</summary>
/// <param name="ShortLinkHost">The host name of invitation links.</param>
public sealed record AttributionSettings(string ApiKey = "", string ApiSecret = "", string ShortLinkHost = "")
{
    public string FriendReferralLink => $"https://{ShortLinkHost}/E1kuy/uvm7?_dl=dozudevezovadov%3A%2F%2Fdeeplink.registration&_smtype=3";

    // The text doesn't contain the key and the secret, because it may be logged.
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
