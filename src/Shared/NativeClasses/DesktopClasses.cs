/*
 * Registers a factory for each native class name, so that the bridge can supply a desktop object
 * under it. No object is created until a factory runs.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.ObfuscateData;

namespace Pallmere.Shared.NativeClasses;

/// <summary>Replaces the native classes of a phone.</summary>
public static class DesktopClasses
{
    public static void Register()
    {
        NativeBridge.Register(DeviceInfoNativeWrapperAndroid.MainNativeClassName, static () => new DesktopDeviceInfo());
        NativeBridge.Register(AndroidUtils.ActivityClass, static () => new DesktopActivity());
        NativeBridge.Register(AndroidWrapper.NativeStore, static () => new DesktopSecurePreferences());
    }
}
