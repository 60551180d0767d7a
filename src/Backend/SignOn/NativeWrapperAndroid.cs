/*
 * Turns sign-on calls into calls by name on the native plug-in, with the provider passed as its
 * number. The plug-in is looked up once, at construction, and kept for the wrapper's life. Queries
 * return their answer directly, while Authenticate and SignOut report through messages, so
 * SetListener has to run before them. Without a plug-in, Plugin logs the operation and returns
 * null, which the ?. calls turn into false, null or nothing.
 */
namespace Pallmere.Backend.SignOn;

/// <summary>Calls the native sign-on plug-in. Without the plug-in, every call logs an error and returns nothing.</summary>
public sealed class NativeWrapperAndroid(INativeMessageReceiver listener, SingleSignOnSettings settings) : ISingleSignOnBridge
{
    public const string MainClassName = "com.tarvosk.core.singlesignon.ormix.SingleSignOnOrmixToNative";

    private readonly INativeObject? _plugin = FindPlugin();

    public void SetListener(string listenerObjectPath) => Plugin("SetListener")?.Call("setListener", [listenerObjectPath]);

    public void Authenticate(SingleSignOnConfig config)
    {
        // Game Center is refused here without asking the plug-in, and the listener gets the
        // failure before Authenticate returns. The error keeps its defaults, code None and native
        // code -1, so only the message tells the cause.
        if (config.Provider == SingleSignOnProvider.GameCenter)
        {
            var error = new SingleSignOnError(Message: $"Cannot Authenticate with {config.Provider} on Android");
            listener.OnNativeMessage(NativeReceiver.AuthenticationFailed, new SingleSignOnErrorNative(config.Provider, error).ToJson());
            return;
        }

        // The plug-in gets null in place of the client ID when no signature is wanted, because its
        // arguments go by position.
        var clientId = config.RequestSignature ? settings.WebClientIDAndroid : null;
        Plugin("Authenticate")?.Call("authenticate", [(int)config.Provider, config.Force, config.RequestEmail, clientId]);
    }

    public bool IsAuthenticated(SingleSignOnProvider provider) =>
        Plugin("IsAuthenticated")?.Call<bool>("isAuthenticated", (int)provider) ?? false;

    public string? GetPlayerId(SingleSignOnProvider provider) => Plugin("GetPlayerSocialId")?.Call<string>("getPlayerId", (int)provider);

    public string? GetPlayerDisplayName(SingleSignOnProvider provider) =>
        Plugin("GetPlayerSocialName")?.Call<string>("getPlayerDisplayName", (int)provider);

    public string? GetPlayerEmail(SingleSignOnProvider provider) => Plugin("Authenticate")?.Call<string>("getPlayerEmail", (int)provider);

    public void SignOut(SingleSignOnProvider provider) => Plugin("SignOut")?.Call("signOut", [(int)provider]);

    public bool IsProviderAvailable(SingleSignOnProvider provider) =>
        Plugin("isProviderAvailable")?.Call<bool>("isProviderAvailable", (int)provider) ?? false;

    /// <summary>
    /// Does not ask the plug-in: the answer is true for each provider, signed in or not.
    /// </summary>
    public bool IsTokenValid(SingleSignOnProvider provider) => true;

    public T? GetVerificationSignature<T>(SingleSignOnProvider provider)
        where T : ISingleSignOnSignature
    {
        // Reads _plugin directly, so a missing plug-in gives an empty token without a log entry.
        var token = _plugin == null ? "" : _plugin.Call<string>("getVerificationSignature", (int)provider);
        ISingleSignOnSignature? signature = provider switch
        {
            SingleSignOnProvider.GooglePlayGames => new SingleSignOnVerificationSignaturePlayGames { Token = token },
            SingleSignOnProvider.Google => new SingleSignOnVerificationSignatureGoogle { Token = token },
            _ => null,
        };
        // T must fit the provider: Google with the Play Games type throws an InvalidCastException,
        // while Apple, GameCenter and None give null.
        return (T?)signature;
    }

    private static INativeObject? FindPlugin()
    {
        try
        {
            return NativeBridge.CallStatic<INativeObject>(MainClassName, "sharedInstance");
        }
        catch (Exception failure)
        {
            CoreLogger.Error(LoggerSSO.SSO_Ormix, $"Android SingleSignOn plugin not found: {failure.Message}");
            return null;
        }
    }

    private INativeObject? Plugin(string operation)
    {
        if (_plugin == null)
            CoreLogger.Error(LoggerSSO.SSO_Ormix, $"{operation} : AndroidObject is null can not communicate with the native code.");

        return _plugin;
    }
}
