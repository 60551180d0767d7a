namespace Pallmere.Content.Hud;

internal static class HudContent
{
    public static void AddTo(ContentBuilder content)
    {
        CurrencyBarContent.AddTo(content);
        HudButtonContent.AddTo(content);
        HudStateContent.AddTo(content);
        NotificationContent.AddTo(content);
    }
}
