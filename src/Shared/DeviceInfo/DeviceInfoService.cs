/*
 * Turns the answers of a native wrapper into two records, one that identifies the device and one
 * with extras such as language and screen. Each record is built as a whole on the first request
 * and then kept in its own field, so later calls return the same object until a caller passes
 * forceUpdate. The two caches are independent: refreshing one leaves the other as it was.
 */
namespace Com.Tarvosk.Core.Frontend.DeviceInfo;

public interface IDeviceInfoService
{
    DeviceInfoVO ReadDeviceInfo(bool forceUpdate = false);
    DeviceInfoExtrasVO GetDeviceInfoExtras(bool forceUpdate = false);
}

/// <summary>Describes the device that the game runs on. Most answers are read from the machine only once.</summary>
public sealed class DeviceInfoService(IDeviceInfoNativeWrapper nativeWrapper) : IDeviceInfoService
{
    private DeviceInfoVO? _cachedDeviceInfoVo;
    private DeviceInfoExtrasVO? _cachedDeviceInfoExtrasVo;

    public DeviceInfoService() : this(new DeviceInfoNativeWrapperAndroid())
    {
    }

    public DeviceInfoVO ReadDeviceInfo(bool forceUpdate = false)
    {
        if (forceUpdate || _cachedDeviceInfoVo == null)
        {
            // The five arguments are all strings and are matched by position, so two swapped lines
            // would still compile and put values under the wrong names.
            _cachedDeviceInfoVo = new DeviceInfoVO(
                nativeWrapper.GetUserAgent(),
                nativeWrapper.GetDeviceModelIdentifier(),
                nativeWrapper.GetDeviceOsType(),
                nativeWrapper.GetDeviceOsVersion(),
                nativeWrapper.GetDeviceManufacturer());
        }
        return _cachedDeviceInfoVo;
    }

    public DeviceInfoExtrasVO GetDeviceInfoExtras(bool forceUpdate = false)
    {
        if (forceUpdate || _cachedDeviceInfoExtrasVo == null)
        {
            _cachedDeviceInfoExtrasVo = new DeviceInfoExtrasVO(
                nativeWrapper.GetHumanReadableDeviceName(),
                nativeWrapper.GetDeviceBrand(),
                nativeWrapper.GetPlatformString(),
                nativeWrapper.GetDeviceType(),
                nativeWrapper.GetPixelDensity(),
                nativeWrapper.GetOsLanguage(),
                nativeWrapper.GetOsCountryCode(),
                nativeWrapper.GetScreenScaleFactor());
        }
        return _cachedDeviceInfoExtrasVo;
    }
}
