namespace Pallmere.Content.Player;

internal static class PlayerContent
{
    public static void AddTo(ContentBuilder content)
    {
        CustomizationContent.AddTo(content);
        LevelContent.AddTo(content);
        SettingsContent.AddTo(content);
        AnnouncementContent.AddTo(content);
        ShippedSaves.AddTo();
    }
}
