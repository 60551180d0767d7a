/*
 * Carries Apple's proof of sign-in as one token, null if unset.
 */
namespace Pallmere.Backend.SignOn;

public sealed class SingleSignOnVerificationSignatureApple : ISingleSignOnSignature
{
    public string? Token { get; init; }
}
