/*
 * Gives each provider's proof a type of its own, so that the T in GetVerificationSignature<T>
 * decides which fields the caller gets. Apple, Google and Play Games carry one token, while Game
 * Center needs a key address, signature, salt and timestamp.
 */
namespace Pallmere.Backend.SignOn;

/// <summary>A provider's proof of who has signed in, which the portal checks.</summary>
public interface ISingleSignOnSignature;

public sealed class SingleSignOnVerificationSignatureApple : ISingleSignOnSignature
{
    public string? Token { get; init; }
}

public sealed class SingleSignOnVerificationSignatureGoogle : ISingleSignOnSignature
{
    public string? Token { get; init; }
}

public sealed class SingleSignOnVerificationSignaturePlayGames : ISingleSignOnSignature
{
    public string? Token { get; init; }
}

public sealed class SingleSignOnVerificationSignatureGameCenter : ISingleSignOnSignature
{
    public string? PublicKeyUrl { get; init; }
    public string? Signature { get; init; }
    public string? Salt { get; init; }
    public ulong Timestamp { get; init; }
}
