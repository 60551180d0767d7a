/*
 * Answers the plug-in's method names on a desktop, so that NativeWrapperAndroid runs unchanged.
 * Registered under the plug-in's class name, it returns itself for "sharedInstance", keeps the
 * listener's path, and sends results as the same messages that NativeReceiver reads.
 */
namespace Pallmere.Backend.SignOn;

/// <summary>Stands in for the sign-on plug-in, because a desktop has no provider to sign in with.</summary>
public sealed class DesktopSingleSignOn : INativeObject
{
    private string _listener = "";

    /// <summary>
    /// Has to run before a NativeWrapperAndroid is built, because that looks the plug-in up just
    /// once. A plug-in that is already registered stays in place.
    /// </summary>
    public static void StandInWhereMissing()
    {
        if (!NativeBridge.Has(NativeWrapperAndroid.MainClassName))
            NativeBridge.Register(NativeWrapperAndroid.MainClassName, static () => new DesktopSingleSignOn());
    }

    /// <summary>
    /// "setListener" must come before "authenticate" and "signOut", which send their answers to its
    /// path. An unknown method throws, so a new plug-in call needs an arm here.
    /// </summary>
    public object? Call(string method, ReadOnlySpan<object?> arguments) => method switch
    {
        "sharedInstance" => this,
        "setListener" => _listener = (string)arguments[0]!,
        "authenticate" => Answer(NativeReceiver.AuthenticationFailed, NotSupported((SingleSignOnProvider)(int)arguments[0]!)),
        "signOut" => Answer(NativeReceiver.SignedOut, $"{arguments[0]}"),
        "isAuthenticated" or "isProviderAvailable" => false,
        "getPlayerId" or "getPlayerDisplayName" or "getPlayerEmail" or "getVerificationSignature" => "",
        _ => throw new MissingMethodException(nameof(DesktopSingleSignOn), method),
    };

    private static string NotSupported(SingleSignOnProvider provider) =>
        new SingleSignOnErrorNative(provider, new(SingleSignOnErrorCode.ServiceNotSupported, Message: "A desktop has no sign-in provider."))
            .ToJson();

    private object? Answer(string message, string text)
    {
        NativeBridge.Send(_listener, message, text);
        return null;
    }
}
