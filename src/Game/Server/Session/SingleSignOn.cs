/*
 * Signs the player in with the platform's provider and turns the resulting signature into an
 * AuthToken for the portal. AuthenticateForSocialToken stores the callbacks and starts the core,
 * which answers through the On... methods: a successful sign-in stores the player's id and name,
 * and a successful signature creates the token and passes it to the caller. Both kinds of failure
 * end in Fail. Disconnecting goes through the portal instead, and its answer returns through a
 * PortalCall.
 */
using System.Globalization;
using Pallmere.Backend.SignOn;

namespace Pallmere.Game.Server;

/// <summary>Exchanges the sign-in with the platform for a token of the portal.</summary>
public sealed class SingleSignOn : ISingleSignOnGameCallbacks
{
    private const string SsoLoginDisabledKey = "SsoLoginDisabledKey";
    private const SingleSignOnProvider Provider = SingleSignOnProvider.GooglePlayGames;

    private readonly ISingleSignOnService _core;
    private readonly PortalService _portalService;
    private readonly PortalCall _disconnection = new();
    private bool _isAuthInProgress;
    private Action<AuthToken?>? _tokenReceivedCallback;
    private Action<string, int>? _errorCallback;

    public SingleSignOn(PortalService portalService, ISingleSignOnService core)
    {
        _portalService = portalService;
        _core = core;
        portalService.OnDisconnectAccountSuccess += _disconnection.Succeed;
        portalService.OnDisconnectAccountError += _disconnection.Fail;
        // Init comes last because it hands out this object, whose callbacks use the fields that
        // are set above.
        core.Init(this);
    }

    /// <summary>Whether the player has refused to sign in. This is stored on the device.</summary>
    public bool IsSsoLoginDisabled
    {
        get => Preferences.GetInt(SsoLoginDisabledKey) == 1;
        set => Preferences.SetInt(SsoLoginDisabledKey, value ? 1 : 0);
    }

    public string? SocialId { get; private set; }
    public string? SocialDisplayName { get; private set; }
    public AuthToken? AuthToken { get; private set; }

    public bool IsAvailable() => _core.IsProviderAvailable(Provider);

    public bool IsAuthenticated() => _core.IsAuthenticated(Provider);

    /// <summary>Requests a token. It is ignored while another request is running.</summary>
    public void AuthenticateForSocialToken(Action<AuthToken?>? tokenReceivedCallback, Action<string, int>? errorCallback, bool force)
    {
        if (_isAuthInProgress)
            return;

        // The callbacks and the flag are set before the core is called, so that an answer that
        // arrives during the call already finds them.
        _tokenReceivedCallback = tokenReceivedCallback;
        _errorCallback = errorCallback;
        _isAuthInProgress = true;
        _core.Authenticate(new SingleSignOnConfig(Provider, force, RequestSignature: true, RequestEmail: false));
    }

    public void SignOutFromSocialAccount()
    {
        // Only the id and the name are emptied at once. The token remains until the core reports
        // OnSignedOut.
        SocialId = "";
        SocialDisplayName = "";
        _core.SignOut(Provider);
    }

    public void DisconnectSocialAccount(Action? onSuccess, Action? onError)
    {
        if (AuthToken == null)
        {
            onError?.Invoke();
            return;
        }

        // The callbacks must be stored before the request is sent, because an answer without
        // waiting callbacks is dropped. The token is cleared only on success, so after an error
        // the player can try to disconnect again.
        _disconnection.Expect(
            () =>
            {
                AuthToken = null;
                _isAuthInProgress = false;
                onSuccess?.Invoke();
            },
            _ =>
            {
                _isAuthInProgress = false;
                onError?.Invoke();
            });
        _portalService.DisconnectAccount(AuthToken.AuthNetwork);
    }

    public void OnAuthenticationSuccess(SingleSignOnProvider provider)
    {
        SocialId = _core.GetPlayerId(provider);
        SocialDisplayName = _core.GetPlayerDisplayName(provider);
        _isAuthInProgress = false;
    }

    public void OnAuthenticationFailed(SingleSignOnProvider provider, SingleSignOnError error)
    {
        // The refusal is stored before Fail runs, so the error callback already sees
        // IsSsoLoginDisabled as true. Other errors leave the setting as it is.
        if (error.ErrorCode == SingleSignOnErrorCode.Cancelled)
            IsSsoLoginDisabled = true;
        Fail(error);
    }

    public void OnVerificationSignatureSuccess(SingleSignOnProvider provider)
    {
        _isAuthInProgress = false;
        // A Game Center token needs SocialId, so OnAuthenticationSuccess must have run before. The
        // timestamp is formatted independently of the device's culture. A Play Games signature
        // without a token falls through to the last case, and the callback then receives the token
        // held so far, which can be null.
        AuthToken = _core.GetVerificationSignature<ISingleSignOnSignature>(provider) switch
        {
            SingleSignOnVerificationSignaturePlayGames { Token: { } token } => AuthToken.CreateGooglePlayToken(token),
            SingleSignOnVerificationSignatureGameCenter signed => AuthToken.CreateGameCenterToken(
                signed.PublicKeyUrl!, signed.Signature!, SocialId!, signed.Salt!, signed.Timestamp.ToString(CultureInfo.InvariantCulture)),
            _ => AuthToken,
        };
        _tokenReceivedCallback?.Invoke(AuthToken);
    }

    public void OnVerificationSignatureFailed(SingleSignOnProvider provider, SingleSignOnError error) => Fail(error);

    public void OnSignedOut(SingleSignOnProvider provider)
    {
        AuthToken = null;
        _isAuthInProgress = false;
    }

    private void Fail(SingleSignOnError error)
    {
        _isAuthInProgress = false;
        _errorCallback?.Invoke(error.Message, error.NativeErrorCode);
    }
}
