namespace Pallmere.Content.Hud;

internal static class NotificationContent
{
    public static void AddTo(ContentBuilder content) => content.Hud.Element("NotificationSliderContainerView").On(HudStages.All).AtTop();
}
