/*
 * Answers the push plug-in's calls without a device: initialization always fails, and the failure
 * is sent to the listener as a serialized error instead of being thrown. Methods other than the
 * two handled here throw.
 */
using Pallmere.Backend.Notifications;

namespace Pallmere.Backend.NativeClasses;

/// <summary>Stands in for the push plug-in, because a desktop can't receive push messages.</summary>
public sealed class DesktopPushPlugin : INativeObject
{
    public object? Call(string method, ReadOnlySpan<object?> arguments)
    {
        switch (method)
        {
            case "getDeviceToken":
                return "";
            case "initialize":
                // The first argument must be present and a string, as it is passed on as the
                // error's recipient.
                var error = new NotificationsError(NotificationsErrorCode.DeviceNotSupported, "A desktop takes no push messages.");
                NativeBridge.Send((string)arguments[0]!, NativeReceiver.InitializationFailed, JsonConvert.SerializeObject(error));
                return null;
            default:
                throw new MissingMethodException(nameof(DesktopPushPlugin), method);
        }
    }
}
