/*
 * Holds names and values for the marketing managers, and builds the user id that both of them
 * send.
 */
namespace Pallmere.Game.Diagnostics;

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

    /// <summary>
    /// Market "eu" and player "42" give "qyv_eu_42". A null part stays empty, as in "qyv__42".
    /// </summary>
    public static string GetUserId(string? marketId, string? playerId) => $"qyv_{marketId}_{playerId}";
}
