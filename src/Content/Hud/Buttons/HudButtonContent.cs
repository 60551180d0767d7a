namespace Pallmere.Content.Hud;

/// <summary>Adds the main buttons and the screens that they open.</summary>
internal static class HudButtonContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        hud.Element("QuestHUDButton").On(HudStages.Played & ~HudStages.RiftTreasure).AtTop();
        hud.Element("HudMapButton").On(HudStages.Played & ~HudStages.RiftTreasure);
        hud.Element("HudBuildButton").On(HudStages.Home);
        hud.Element("HudMoveButton").On(HudStages.Home);
        hud.Element("HudStorageButton").On(HudStages.Home);
        hud.Element("HudAvatarButton").On(HudStages.Home);
        hud.Element("HudExtraButton").On(HudStages.All);
        hud.Element("GuildChatHudButton").On(HudStages.Home).When(HasServer);
        hud.Element("HudAnnouncementButton").On(HudStages.Home).When(HasServer);

        hud.Screen("WorldMapScreenView");
        hud.Screen("MarketScreenView");
        hud.Screen("LevelRewardPreviewScreenView");
        hud.Screen("GuildChatView");
        hud.Screen("AnnouncementPopupPresenter");

        bool HasServer() => !content.Services.NetworkService.PermanentlyOffline;
    }
}
