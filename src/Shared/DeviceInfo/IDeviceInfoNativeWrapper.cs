/*
 * Separates the device queries from the caching: DeviceInfoService builds its records from these
 * answers, so another platform needs only its own implementation, passed to that class's
 * constructor.
 */
namespace Com.Tarvosk.Core.Frontend.DeviceInfo;

public interface IDeviceInfoNativeWrapper
{
    string GetUserAgent();
    string GetDeviceModelIdentifier();
    string GetDeviceOsVersion();
    string GetDeviceOsType();
    string GetHumanReadableDeviceName();
    string GetDeviceBrand();
    string GetPlatformString();
    string GetDeviceType();
    string GetDeviceTypeBasedOnPixelDensity();
    string GetOsLanguage();
    string GetOsCountryCode();
    int GetPixelDensity();
    float GetScreenScaleFactor();
    string GetDeviceManufacturer();
}
