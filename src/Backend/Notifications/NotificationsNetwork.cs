using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Backend.Notifications;

public interface INotificationsNetwork
{
    void Register(
        string? deviceToken, NotificationsEnvironment environment, HttpSuccessCallback<string> onSuccess, HttpErrorCallback onError);
}

/// <summary>Tells the push gateway the address of this installation.</summary>
[Spare]
public sealed class NotificationsNetwork(
    ICoreNetworkHttp http, IDeviceInfoService deviceInfoService, string url, HttpHeaders? headers = null)
    : INotificationsNetwork
{
    private const string InstallationKey = "CoreNotificationsMyGUID";

    public void Register(
        string? deviceToken, NotificationsEnvironment environment, HttpSuccessCallback<string> onSuccess, HttpErrorCallback onError)
    {
        var device = deviceInfoService.ReadDeviceInfo();
        var payload = new NotificationsRegisterPayload(
            "fcm", LoadOrCreateUUID(), deviceToken, device.UserAgent, device.DeviceModelIdentifier, device.MakeModel);
        http.Put(JsonConvert.SerializeObject(payload), url, onSuccess, onError, JsonHeaders.AddedTo(headers));
    }

    private static string LoadOrCreateUUID()
    {
        if (Preferences.GetString(InstallationKey) == "")
        {
            Preferences.SetString(InstallationKey, Guid.NewGuid().ToString());
            Preferences.Save();
        }

        return Preferences.GetString(InstallationKey);
    }

    private sealed record NotificationsRegisterPayload(
        [property: JsonProperty("service")] string Service,
        [property: JsonProperty("id")] string Id,
        [property: JsonProperty("token")] string? Token,
        [property: JsonProperty("user_agent")] string UserAgent,
        [property: JsonProperty("device_model")] string DeviceModel,
        [property: JsonProperty("device")] string Device);
}
