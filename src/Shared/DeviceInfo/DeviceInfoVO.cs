namespace Com.Tarvosk.Core.Frontend.DeviceInfo;

public sealed record DeviceInfoVO(
    string UserAgent, string DeviceModelIdentifier, string OSType, string OSVersion, string DeviceManufacturer)
{
    public string MakeModel => $"{DeviceManufacturer} {DeviceModelIdentifier}";
}

/// <param name="DeviceTypeBaseOnPixelDensity">Either "PHONE" or "TABLET".</param>
/// <param name="PixelDensity">The shorter side of the screen in units of 1/160 inch.</param>
public sealed record DeviceInfoExtrasVO(
    string HumanReadableDeviceName,
    string DeviceBrand,
    string Platform,
    string DeviceTypeBaseOnPixelDensity,
    int PixelDensity,
    string OsLanguage,
    string OsCountryCode,
    float ScreenScaleFactor);
