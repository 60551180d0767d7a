/*
 * Tests the notifications service with the test class itself as the listener: each callback adds a
 * short line to _heard. Start initializes a service with a chosen type and, if given, a network
 * for the push gateway. The tests then move the clock, wait for the gateway or send text through
 * the native bridge, and compare _heard with the expected lines in order.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Pallmere.Backend.Notifications;

namespace Pallmere.Backend.Tests;

public sealed class NotificationsServiceTests : OnlineTest, INotificationsServiceCallbacks
{
    private readonly List<string> _heard = [];

    void INotificationsServiceCallbacks.OnInitializationSuccessful() => _heard.Add("started");

    /// <summary>
    /// The code is written as a number, so the expected texts below depend on the enum's values.
    /// </summary>
    void INotificationsServiceCallbacks.OnInitializationFailed(NotificationsError notificationsError) =>
        _heard.Add($"failed {(int)notificationsError.ErrorCode}");

    void INotificationsServiceCallbacks.OnGatewayRegistrationSuccessful() => _heard.Add("registered");

    void INotificationsServiceCallbacks.OnGatewayRegistrationFailed(NotificationsError notificationsError) =>
        _heard.Add($"unregistered {(int)notificationsError.ErrorCode}");

    void INotificationsServiceCallbacks.OnOpenedFromNotification(ReceivedNotification notification) =>
        _heard.Add($"opened {notification.Title}");

    void INotificationsServiceCallbacks.OnNotificationReceived(ReceivedNotification notification) =>
        _heard.Add($"received {notification.Title}");

    /// <summary>
    /// None reports nothing at all and leaves the service uninitialized. Asking for remote
    /// notifications on a desktop fails as a whole, so local ones don't start either.
    /// </summary>
    [Theory]
    [InlineData(NotificationsType.None, "")]
    [InlineData(NotificationsType.LocalOnly, "started")]
    [InlineData(NotificationsType.LocalAndRemote, "failed 10")]
    public void A_desktop_has_local_notifications_only(NotificationsType type, string heard)
    {
        var service = Start(new NotificationsService(), type);
        Pass(0);

        Assert.Equal((heard, heard == "started", ""), (string.Join(", ", _heard), service.IsInitialized, service.DeviceToken));
    }

    /// <summary>
    /// Without a network the failed registration is reported before the start. With one, the start
    /// comes first and the gateway's answer later.
    /// </summary>
    [Theory]
    [InlineData(null, "unregistered 3, started")]
    [InlineData(200, "started, registered")]
    [InlineData(500, "started, unregistered 3")]
    public void The_gateway_gets_the_devices_token(int? status, string heard)
    {
        Shared.NativeClasses.DesktopClasses.Register();
        // The status is read only when a request comes in. The null case has no network and sends
        // none, so the value is there whenever it is needed.
        Server.Map("/push", _ => Answer.Text(status!.Value));
        var network = status == null
            ? null
            : new NotificationsNetwork(new NetworkHttp(), new DeviceInfoService(), Server.Address + "/push");
        Start(new NotificationsService(new Notifications.NativeWrapperMock()), NotificationsType.LocalAndRemote, network);
        Until(() => _heard.Count == 2);

        Assert.Equal(heard, string.Join(", ", _heard));
        // This also passes on an empty list, which is what the null case leaves.
        Assert.All(Server.Requests,
            sent => Assert.Equal(("PUT", "fcm", "MockDeviceToken"), (sent.Method, sent.Text("service"), sent.Text("token"))));
    }

    [Fact]
    public void Notifications_arrive_in_order_once_for_each_id_and_only_on_a_channel_that_was_taken()
    {
        var service = Start(new NotificationsService(), NotificationsType.LocalOnly);
        Pass(0);
        service.AddChannel(new("good", "Good", "Described", NotificationsChannelImportance.High));
        service.AddChannel(new("bad", "Bad", "", NotificationsChannelImportance.High));
        // The channel without a description was refused, which is why notification 3 gets lost.
        // Taking the error keeps Dispose from failing the test.
        Assert.Equal(["Channel.Description is null or empty, Channel will not be added!"], TakeErrors());
        (int Id, string Title, int Minutes, string Channel)[] planned =
            [(1, "replaced", 1, "good"), (1, "late", 9, "good"), (2, "early", 5, "good"), (3, "lost", 1, "bad"),
                (4, "cancelled", 1, "good")];
        // The second entry with id 1 replaces the first and moves it from minute 1 to minute 9.
        foreach (var (id, title, minutes, channel) in planned)
            service.ScheduleLocalNotification(new(id, title, "", Time.UtcNow.AddMinutes(minutes), channel));
        service.CancelLocalNotification(4);

        // Notifications 1, 3 and 4 were all planned for minute 1, so replacing, refusing and
        // cancelling would show their failure here.
        Pass(4 * 60);
        Assert.Equal(["started"], _heard);
        // This jump to minute 10 covers both remaining times, 5 and 9. They come by due time,
        // although "late" was scheduled first.
        Pass(6 * 60);
        Assert.Equal(["started", "received early", "received late"], _heard);
    }

    /// <summary>
    /// Unreadable text still leads to a callback: a failure with code 1, or a notification with an
    /// empty title.
    /// </summary>
    [Theory]
    [InlineData("Native_OnInitializationFailed", "oops", "failed 1")]
    [InlineData("Native_OnNotificationReceived", "oops", "received ")]
    [InlineData("Native_OnOpenedFromNotification", """{"Title":"Hay","Data":null}""", "opened Hay")]
    public void What_the_plugin_sends_reaches_the_game_even_when_it_is_unreadable(string method, string text, string heard)
    {
        Start(new NotificationsService(), NotificationsType.None);
        // The handler is addressed by path and method name as text, so renaming one in the service
        // breaks these cases without a compile error.
        NativeBridge.Send(NotificationsService.ListenerPath, method, text);
        Pass(0);

        Assert.Equal([heard], _heard);
    }

    private NotificationsService Start(NotificationsService service, NotificationsType type, INotificationsNetwork? network = null)
    {
        service.Initialize(new(NotificationsEnvironment.Staging, type, ShouldRegisterPushGateway: true), this, network);
        return service;
    }
}
