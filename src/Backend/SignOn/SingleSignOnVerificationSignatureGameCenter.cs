/*
 * Carries Game Center's proof as separate values; unset texts are null and an unset timestamp is
 * 0.
 */
namespace Pallmere.Backend.SignOn;

public sealed class SingleSignOnVerificationSignatureGameCenter : ISingleSignOnSignature
{
    public string? PublicKeyUrl { get; init; }
    public string? Signature { get; init; }
    public string? Salt { get; init; }
    public ulong Timestamp { get; init; }
}
