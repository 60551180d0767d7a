namespace Pallmere.Engine.Device;

/// <summary>Addresses with which another program brings the game to the front. A desktop sends none.</summary>
public static class DeepLinks
{
    public static event Action<Uri>? Activated;

    public static void Activate(Uri address) => Activated?.Invoke(address);
}
