/*
 * Takes the messages sent to the listener and calls the matching method of the game's callbacks.
 * Successes and sign-outs carry the provider's number as text, failures a JSON record with
 * provider and error. SetGameCallbacks must come before the first message, since a message that
 * finds no callbacks is logged and lost.
 */
namespace Pallmere.Backend.SignOn;

/// <summary>Converts the plug-in's messages into calls of the game's callbacks.</summary>
public sealed class NativeReceiver : Component, INativeMessageReceiver
{
    /// <summary>
    /// The native plug-in has to send exactly these texts, so a change here must be made there as
    /// well.
    /// </summary>
    public const string AuthenticationSuccess = "SSO_Ormix_AuthenticationSuccess";
    public const string AuthenticationFailed = "SSO_Ormix_AuthenticationFailed";
    public const string SignatureSuccess = "SSO_Ormix_SignatureSuccess";
    public const string SignatureFailed = "SSO_Ormix_SignatureFailed";
    public const string SignedOut = "SSO_Ormix_SignedOut";

    private ISingleSignOnGameCallbacks? _game;

    public void SetGameCallbacks(ISingleSignOnGameCallbacks gameCallbacks) => _game = gameCallbacks;

    public void OnNativeMessage(string method, string text)
    {
        if (_game == null)
        {
            CoreLogger.Error(LoggerSSO.SSO_Ormix, method == SignatureSuccess
                ? "ISingleSignOnGameCallbacks is null! the signature response won't be called!"
                : "ISingleSignOnGameCallbacks is null! the authentication response won't be called!");
            return;
        }

        // A name without a case is ignored, with no log entry.
        switch (method)
        {
            case AuthenticationSuccess:
                _game.OnAuthenticationSuccess(ReadProvider(text));
                break;
            case AuthenticationFailed:
                ReportFailure(text, _game.OnAuthenticationFailed);
                break;
            case SignatureSuccess:
                _game.OnVerificationSignatureSuccess(ReadProvider(text));
                break;
            case SignatureFailed:
                ReportFailure(text, _game.OnVerificationSignatureFailed);
                break;
            case SignedOut:
                _game.OnSignedOut(ReadProvider(text));
                break;
        }
    }

    /// <summary>
    /// Expects the number, not the name: "3" gives Google, while "Google" makes int.Parse throw.
    /// The cast checks no range, so "99" passes on as an undefined provider.
    /// </summary>
    private static SingleSignOnProvider ReadProvider(string text) => (SingleSignOnProvider)int.Parse(text, CultureInfo.InvariantCulture);

    private static void ReportFailure(string json, Action<SingleSignOnProvider, SingleSignOnError> report)
    {
        var (provider, error) = JsonConvert.DeserializeObject<SingleSignOnErrorNative>(json)!;
        report(provider, error);
    }
}
