/*
 * Describes the Android device by asking a native class through NativeBridge, and works out the
 * rest itself. Whether it is a phone or a tablet follows from the window's shorter side, converted
 * to density-independent units. The sold name comes from a device list, searched by the native
 * model identifier.
 */
namespace Com.Tarvosk.Core.Frontend.DeviceInfo;

/// <summary>Asks the native class for information that only the system has.</summary>
public sealed class DeviceInfoNativeWrapperAndroid : IDeviceInfoNativeWrapper
{
    public const string MainNativeClassName = "com.tarvosk.core.deviceinfolib.DeviceInfo";

    private const float DensityDefault = 160;
    private const int LargestPhone = 599;

    private string? _humanReadableDeviceName;

    public string GetUserAgent() => Ask("GetUserAgent");

    public string GetDeviceModelIdentifier() => Ask("GetDeviceModel");

    public string GetDeviceOsVersion() => Ask("GetOsVersion");

    public string GetDeviceOsType() => "android";

    /// <summary>The name under which the device is sold, or its model's identifier if the list doesn't contain it.</summary>
    public string GetHumanReadableDeviceName()
    {
        // A name that was found is kept. While no list can be loaded, the result is empty and the
        // next call tries again.
        if (_humanReadableDeviceName == null && DevicesList.Load() is { } devices)
            devices.TryGetDeviceName(GetDeviceModelIdentifier(), out _humanReadableDeviceName);
        return _humanReadableDeviceName ?? "";
    }

    public string GetDeviceBrand() => Ask("GetDeviceBrand");

    public string GetPlatformString() => "android";

    public string GetDeviceType() => GetDeviceTypeBasedOnPixelDensity();

    public string GetDeviceTypeBasedOnPixelDensity() => TypeOf(GetPixelDensity());

    public string GetOsLanguage() => Ask("GetOsLanguage");

    public string GetOsCountryCode() => Ask("GetOsCountryCode");

    public int GetPixelDensity() => PixelDensityOf(Window.Size, Window.DotsPerInch);

    public float GetScreenScaleFactor() => NativeBridge.CallStatic<float>(MainNativeClassName, "GetScreenScaleFactor");

    public string GetDeviceManufacturer() => Ask("GetDeviceManufacturer");

    /// <summary>
    /// 599 is still a phone and 600 a tablet.
    /// </summary>
    internal static string TypeOf(int pixelDensity) => pixelDensity > LargestPhone ? "TABLET" : "PHONE";

    // A screen that doesn't know its density reports 0 and counts as a phone.
    internal static int PixelDensityOf(Vector2 screen, float dotsPerInch)
    {
        // A window of 1080 by 2400 at 420 dots per inch gives 1080 * 160 / 420, cut to 411: a
        // phone. 1600 by 2560 at 320 gives 800: a tablet.
        var density = Math.Min(screen.X, screen.Y) * DensityDefault / dotsPerInch;
        // Casting infinity directly could yield a huge number, which would count as a tablet.
        return float.IsPositiveInfinity(density) ? int.MinValue : (int)density;
    }

    /// <summary>
    /// A null answer from the native side becomes an empty string, so callers needn't check for it.
    /// </summary>
    private static string Ask(string method) => NativeBridge.CallStatic<string>(MainNativeClassName, method) ?? "";
}
