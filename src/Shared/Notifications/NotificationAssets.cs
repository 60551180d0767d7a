namespace Pallmere.Shared.Notifications;

[Spare]
public static class NotificationAssets
{
    /// <summary>The name under which a phone finds the icon for the game's notifications.</summary>
    public const string pallmere_appicon = "pallmere_appicon";
}
