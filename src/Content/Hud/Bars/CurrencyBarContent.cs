namespace Pallmere.Content.Hud;

internal static class CurrencyBarContent
{
    // No screen has this name, so the service has nothing to do: each bar reads the current amount when it opens.
    public static void AddTo(ContentBuilder content) =>
        content.Services.CurrencyBarHudService = new CurrencyBarHudService { CurrencyHudType = UiViewTypes.Get("CurrencyHudView") };
}
