namespace Pallmere.Game.Player;

public readonly record struct DeviceShareInfo(string Url, string ShareText);

/// <summary>Passes a text and a link on to other programs.</summary>
public interface IDeviceShareService
{
    void Share(DeviceShareInfo info);
}

/// <summary>Through the share sheet of a phone, and elsewhere through the clipboard.</summary>
public sealed class DeviceShareService : BaseService, IDeviceShareService
{
    public const string ShareSheetClass = "ShareSheet";

    [Install] public IMessageHubService MessageHub = null!;

    public void Share(DeviceShareInfo info)
    {
        if (Platform.IsPhone && NativeBridge.Has(ShareSheetClass))
        {
            NativeBridge.CallStatic<object>(ShareSheetClass, "share", info.ShareText, info.Url);
            return;
        }

        Clipboard.Text = $"{info.ShareText}\n{info.Url}";
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("settings.PlayerIdCopied"), SpawnPositions.Center));
    }
}
