namespace Pallmere.Engine.Device;

public enum PlatformKind
{
    Desktop,
    Android,
    IPhone,
    Browser,
}

/// <summary>The kind of device that the game believes to run on. Only tests set anything but the desktop.</summary>
public static class Platform
{
    public static PlatformKind Current { get; set; }

    public static bool IsPhone => Current is PlatformKind.Android or PlatformKind.IPhone;
}
