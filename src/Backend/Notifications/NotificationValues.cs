/*
 * Defines the values that the game, the wrappers, the notification centre and the receiver pass to
 * each other. They are set on creation and not reassigned later, though the Data dictionaries
 * themselves can still be changed.
 */
namespace Pallmere.Backend.Notifications;

[LoggerTag]
public enum NotificationsLogger
{
    Notifications_Engine = 0,
    Notifications_Native = 1,
}

public enum NotificationsEnvironment
{
    None = 0,
    Staging = 1,
    Production = 2,
}

/// <summary>
/// Decides in the Android wrapper whether the push plug-in is started.
/// </summary>
public enum NotificationsType
{
    None = 0,
    LocalOnly = 1,
    LocalAndRemote = 2,
}

public enum NotificationsChannelImportance
{
    None = 0,
    Low = 2,
    Default = 3,
    High = 4,
}

public enum NotificationsStyle
{
    None = 0,
    BigTextStyle = 2,
}

public enum NotificationsErrorCode
{
    None = 0,
    Unknown = 1,
    NotificationsNotAllowed = 2,
    GatewayRegistrationFailed = 3,
    AlreadyInitialized = 4,
    InitializationFailed = 5,
    DeviceNotSupported = 10,
    FailedToCommunicateWithNative = 100,
    PushInstanceCouldNotBeCreated = 101,
    CouldNotRetrieveDeviceToken = 102,
}

public readonly record struct NotificationsConfiguration(
    NotificationsEnvironment Environment, NotificationsType Type, bool ShouldRegisterPushGateway);

public readonly record struct NotificationChannel(string Id, string Name, string Description, NotificationsChannelImportance Importance);

/// <param name="FireTime">The time at which to show the notification, in UTC by the device's clock.</param>
public sealed record NotificationDetails(int NotificationId, string Title, string Content, DateTime FireTime, string ChannelId)
{
    /// <summary>
    /// Null may be assigned, but it is stored as an empty dictionary, so readers needn't check for
    /// it.
    /// </summary>
    [AllowNull]
    public Dictionary<string, string> Data { get; init => field = value ?? []; } = [];

    public string? SmallIcon { get; init; }

    public string? LargeIcon { get; init; }

    /// <summary>
    /// If false, a notification that falls due while the player is in the game is only passed to
    /// the game and shows no desktop notice.
    /// </summary>
    public bool ShowInForeground { get; init; }

    public NotificationsStyle NotificationsStyle { get; init; }
}

/// <summary>
/// The defaults allow an empty notification, which the receiver hands out when it has none.
/// </summary>
public sealed record ReceivedNotification(string Title = "", string Content = "")
{
    [AllowNull]
    public Dictionary<string, string> Data { get; init => field = value ?? []; } = [];
}

public sealed record NotificationsError(NotificationsErrorCode ErrorCode, string Message)
{
    /// <summary>
    /// Gives, for example, "ErrorCode: Unknown ErrorMessage: Could not parse native error".
    /// </summary>
    public override string ToString() => $"ErrorCode: {ErrorCode} ErrorMessage: {Message}";
}
