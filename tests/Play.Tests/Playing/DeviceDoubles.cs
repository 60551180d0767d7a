/*
 * Replaces the browser, the desktop's notifications and the platform's sign-in through static
 * hooks. Each double installs itself in its constructor and has to be disposed, or it stays in
 * place for whatever runs next. The first two put back what they found, whereas SignInPlugin
 * registers a factory for a new DesktopSingleSignOn.
 */
using Pallmere.Backend.SignOn;

namespace Pallmere.Play.Tests;

/// <summary>Replaces the browser and records the opened links.</summary>
public sealed class OpenedLinks : List<string>, IDisposable
{
    /// <summary>
    /// The initializer runs before the constructor's body, so this still holds the previous opener.
    /// </summary>
    private readonly Func<string, bool> _opener = Browser.Opener;

    public OpenedLinks() => Browser.Opener = address =>
    {
        Add(address);
        return true;
    };

    public void Dispose() => Browser.Opener = _opener;
}

/// <summary>Replaces the desktop's notifications and records the titles of those that are visible.</summary>
public sealed class ShownNotices : List<string>, IDesktopNotices, IDisposable
{
    private readonly IDesktopNotices _desktop = DesktopNotices.Current;

    public ShownNotices() => DesktopNotices.Current = this;

    public void RequestPermission() { }

    public uint Show(string title, string text)
    {
        Add(title);
        // The number of titles serves as the id: the first notice gets 1, and counting starts
        // again at 1 after Remove.
        return (uint)Count;
    }

    /// <summary>
    /// Clears all titles, whichever notice is meant.
    /// </summary>
    public void Remove(uint notice) => Clear();

    public void Dispose() => DesktopNotices.Current = _desktop;
}

/// <summary>A platform that signs in the same player whenever it is asked.</summary>
public sealed class SignInPlugin : INativeObject, IDisposable
{
    public const string Token = "the platform's proof";

    private bool _isSignedIn;

    public SignInPlugin() => NativeBridge.Register(NativeWrapperAndroid.MainClassName, () => this);

    /// <summary>
    /// A method that isn't listed gets the token as its answer.
    /// </summary>
    public object? Call(string method, ReadOnlySpan<object?> arguments) => method switch
    {
        "sharedInstance" => this,
        "authenticate" => Report(true, arguments[0], NativeReceiver.AuthenticationSuccess, NativeReceiver.SignatureSuccess),
        "signOut" => Report(false, arguments[0], NativeReceiver.SignedOut),
        "isAuthenticated" => _isSignedIn,
        "isProviderAvailable" => true,
        _ => Token,
    };

    public void Dispose() => NativeBridge.Register(NativeWrapperAndroid.MainClassName, static () => new DesktopSingleSignOn());

    private object? Report(bool isSignedIn, object? provider, params string[] messages)
    {
        // The state changes before the messages go out, so a listener that asks "isAuthenticated"
        // in response gets the new value.
        _isSignedIn = isSignedIn;
        Array.ForEach(messages, message => NativeBridge.Send(SingleSignOnService.ListenerPath, message, $"{provider}"));
        return null;
    }
}
