namespace Pallmere.Engine.Device;

/// <summary>Addresses with which another program brings the game to the front. Desktops don't send any.</summary>
public static class DeepLinks
{
    public static event Action<Uri>? Activated;

    public static void Activate(Uri address) => Activated?.Invoke(address);
}
