/*
 * Keeps the Play Games token in a type apart from Google's.
 */
namespace Pallmere.Backend.SignOn;

public sealed class SingleSignOnVerificationSignaturePlayGames : ISingleSignOnSignature
{
    public string? Token { get; init; }
}
