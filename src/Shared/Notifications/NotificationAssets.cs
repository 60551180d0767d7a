namespace Pallmere.Shared.Notifications;

[Spare]
public static class NotificationAssets
{
    /// <summary>The name by which a phone finds the icon of the game's notifications.</summary>
    public const string pallmere_appicon = "pallmere_appicon";
}
