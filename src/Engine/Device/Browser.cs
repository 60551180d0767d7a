using SDL;

namespace Pallmere.Engine.Device;

public static class Browser
{
    /// <summary>Hands a checked address to the system, as one argument and without a shell. Tests replace it.</summary>
    public static Func<string, bool> Opener { get; set; } = static address => SDL3.SDL_OpenURL(address);

    /// <summary>Opens a web address. Anything but http and https is refused: other schemes start programs.</summary>
    public static bool Open(string? address)
    {
        if (IsWebAddress(address, out var uri))
            return Opener(uri.AbsoluteUri);
        Log.Warning("Only http and https addresses can be opened.");
        return false;
    }

    public static bool IsWebAddress(string? address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
}
