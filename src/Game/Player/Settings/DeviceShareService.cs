namespace Pallmere.Game.Player;

public readonly record struct DeviceShareInfo(string Url, string ShareText);

/// <summary>Shares a text and a link with other programs.</summary>
public interface IDeviceShareService
{
    void Share(DeviceShareInfo info);
}

/// <summary>Uses the share menu on phones and the clipboard on other devices.</summary>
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
