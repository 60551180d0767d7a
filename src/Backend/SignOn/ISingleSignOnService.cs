namespace Pallmere.Backend.SignOn;

/// <summary>The functions of a sign-in provider. Signing in and out report their end later, in messages to the listener.</summary>
public interface ISingleSignOnBridge
{
    void Authenticate(SingleSignOnConfig config);
    bool IsAuthenticated(SingleSignOnProvider provider);
    string? GetPlayerId(SingleSignOnProvider provider);
    string? GetPlayerDisplayName(SingleSignOnProvider provider);
    string? GetPlayerEmail(SingleSignOnProvider provider);
    void SignOut(SingleSignOnProvider provider);

    /// <summary>Returns the proof of a successful login.</summary>
    T? GetVerificationSignature<T>(SingleSignOnProvider provider)
        where T : ISingleSignOnSignature;

    bool IsProviderAvailable(SingleSignOnProvider provider);
    bool IsTokenValid(SingleSignOnProvider provider);
}

public interface ISingleSignOnService : ISingleSignOnBridge
{
    void Init(ISingleSignOnGameCallbacks gameCallbacks);
}

public interface ISingleSignOnGameCallbacks
{
    void OnAuthenticationSuccess(SingleSignOnProvider provider);
    void OnAuthenticationFailed(SingleSignOnProvider provider, SingleSignOnError error);
    void OnVerificationSignatureSuccess(SingleSignOnProvider provider);
    void OnVerificationSignatureFailed(SingleSignOnProvider provider, SingleSignOnError error);
    void OnSignedOut(SingleSignOnProvider provider);
}
