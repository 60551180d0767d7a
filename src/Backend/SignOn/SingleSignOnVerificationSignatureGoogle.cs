/*
 * Carries Google's token, which NativeWrapperAndroid leaves empty without a plug-in.
 */
namespace Pallmere.Backend.SignOn;

public sealed class SingleSignOnVerificationSignatureGoogle : ISingleSignOnSignature
{
    public string? Token { get; init; }
}
