/*
 * Keeps one signed-in provider in memory and answers from it without native code. Authenticate and
 * SignOut hand their messages to the listener before they return, so the state is changed before
 * each message, and a callback that asks IsAuthenticated sees the new state. Signing in again with
 * the same provider succeeds, while a different one needs SignOut first.
 */
namespace Pallmere.Backend.SignOn;

/// <summary>Signs everybody in at once, for tests. The game must never use it, because all players would share its token.</summary>
[Spare]
public sealed class NativeWrapperMock(INativeMessageReceiver listener) : ISingleSignOnBridge
{
    private const string MockAuthenticationToken = "stub-signon-marker-string";

    /// <summary>
    /// Taken once per mock, so repeated Game Center signatures carry the same timestamp.
    /// </summary>
    private readonly ulong _mockAuthenticationTimestamp = (ulong)Time.UtcNow.Ticks;
    private SingleSignOnProvider? _signedIn;
    private SingleSignOnConfig _config;

    public void Authenticate(SingleSignOnConfig config)
    {
        _config = config;
        // With Google signed in, a request for Apple fails with SignOutNeeded and Google stays
        // signed in. With nobody signed in, null does not match the pattern.
        if (_signedIn is { } other && other != config.Provider)
        {
            var error = new SingleSignOnError(
                SingleSignOnErrorCode.SignOutNeeded,
                Message: $"Trying to SignIn with {config.Provider} without signing out the current service: {other}");
            listener.OnNativeMessage(NativeReceiver.AuthenticationFailed, new SingleSignOnErrorNative(config.Provider, error).ToJson());
            return;
        }

        _signedIn = config.Provider;
        // The D format writes the number, so Google gives "3", which NativeReceiver can parse; the
        // name would make it throw.
        listener.OnNativeMessage(NativeReceiver.AuthenticationSuccess, $"{config.Provider:D}");
        // Sent second, so the game learns of the login before it is told that a signature is
        // ready.
        if (config.RequestSignature)
            listener.OnNativeMessage(NativeReceiver.SignatureSuccess, $"{config.Provider:D}");
    }

    public void SignOut(SingleSignOnProvider provider)
    {
        // No message is sent here, so a caller must not wait for OnSignedOut after signing out a
        // provider that was not signed in.
        if (!IsAuthenticated(provider))
            return;

        _signedIn = null;
        listener.OnNativeMessage(NativeReceiver.SignedOut, $"{provider:D}");
    }

    public bool IsAuthenticated(SingleSignOnProvider provider) => _signedIn == provider;

    public string GetPlayerId(SingleSignOnProvider provider) => IsAuthenticated(provider) ? "mock-player-social-id" : "";

    public string GetPlayerDisplayName(SingleSignOnProvider provider) => IsAuthenticated(provider) ? "mock-player-name" : "";

    public string GetPlayerEmail(SingleSignOnProvider provider) =>
        IsAuthenticated(provider) && _config.RequestEmail ? "mock-player-email" : "";

    public bool IsProviderAvailable(SingleSignOnProvider provider) => true;

    public bool IsTokenValid(SingleSignOnProvider provider) => true;

    public T GetVerificationSignature<T>(SingleSignOnProvider provider)
        where T : ISingleSignOnSignature => (T)SignatureOf(provider);

    /// <summary>
    /// Does not look at who is signed in. GetVerificationSignature casts the result, so T must be
    /// the type made here for the provider; None throws.
    /// </summary>
    private ISingleSignOnSignature SignatureOf(SingleSignOnProvider provider) => provider switch
    {
        SingleSignOnProvider.GameCenter => new SingleSignOnVerificationSignatureGameCenter
        {
            PublicKeyUrl = "mock-authentication-public-key",
            Signature = "stub-placeholder-proof-marker",
            Salt = "stub-signon-marker-seed",
            Timestamp = _mockAuthenticationTimestamp,
        },
        SingleSignOnProvider.GooglePlayGames => new SingleSignOnVerificationSignaturePlayGames { Token = MockAuthenticationToken },
        SingleSignOnProvider.Google => new SingleSignOnVerificationSignatureGoogle { Token = MockAuthenticationToken },
        SingleSignOnProvider.Apple => new SingleSignOnVerificationSignatureApple { Token = MockAuthenticationToken },
        _ => throw new NotImplementedException($"Mock signature for {provider} is not implemented"),
    };
}
