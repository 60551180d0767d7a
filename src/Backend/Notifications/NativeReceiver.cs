/*
 * Brings two sources of events to the game's callbacks. The native plug-in sends a method name and
 * a JSON text to OnNativeMessage, which parses the text; the wrappers call the public methods with
 * finished objects. Both end in GameCallbacks, and while that is null the events are dropped.
 */
namespace Pallmere.Backend.Notifications;

/// <summary>Forwards the plug-in's texts and the wrappers' objects to the game.</summary>
public sealed class NativeReceiver : Component, INativeMessageReceiver
{
    public const string InitializationFailed = "Native_OnInitializationFailed";
    private const string NotificationReceived = "Native_OnNotificationReceived";
    private const string OpenedFromNotification = "Native_OnOpenedFromNotification";

    /// <summary>Raised before the game is told of the success.</summary>
    public event Action? OnInternalInitSuccessful;

    public INotificationsServiceCallbacks? GameCallbacks { get; set; }

    public void OnNativeMessage(string method, string text)
    {
        // Other method names are ignored. The success message is matched by the name of the C#
        // method, so renaming that method changes the message that is accepted.
        switch (method)
        {
            case nameof(OnInitializationSuccessful):
                OnInitializationSuccessful();
                break;
            case InitializationFailed:
                // A failure must reach the game even if its details can't be read, so an
                // unreadable text becomes an error with the code Unknown.
                OnInitializationFailed(Parse<NotificationsError>(text, $"{method} could not parse errorJson")
                    ?? new NotificationsError(NotificationsErrorCode.Unknown, "Could not parse native error"));
                break;
            case NotificationReceived:
                OnNotificationReceived(ParseNotification(method, text));
                break;
            case OpenedFromNotification:
                OnOpenedFromNotification(ParseNotification(method, text));
                break;
        }
    }

    public void OnInitializationSuccessful()
    {
        OnInternalInitSuccessful?.Invoke();
        GameCallbacks?.OnInitializationSuccessful();
    }

    public void OnInitializationFailed(NotificationsError error) => GameCallbacks?.OnInitializationFailed(error);

    /// <summary>
    /// The game gets an empty notification rather than null when the text couldn't be parsed.
    /// </summary>
    public void OnNotificationReceived(ReceivedNotification? notification) => GameCallbacks?.OnNotificationReceived(notification ?? new());

    public void OnOpenedFromNotification(ReceivedNotification? notification) =>
        GameCallbacks?.OnOpenedFromNotification(notification ?? new());

    private static ReceivedNotification? ParseNotification(string method, string text) =>
        Parse<ReceivedNotification>(text, $"{method} Cannot parse notificationDataJson");

    private static T? Parse<T>(string text, string complaint)
        where T : class
    {
        try
        {
            // An empty text or a JSON null gives null without an exception, so the callers have to
            // handle null even when no warning was logged.
            return JsonConvert.DeserializeObject<T>(text);
        }
        catch (JsonException exception)
        {
            CoreLogger.Warning(
                NotificationsLogger.Notifications_Engine, $"NativeReceiver::{complaint}: {text}. Exception message: {exception.Message}");
            return null;
        }
    }
}
