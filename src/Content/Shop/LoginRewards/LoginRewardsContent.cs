/*
 * Registers the login reward button for the home and exploration stages, and its screen with coins
 * and diamonds.
 */
namespace Pallmere.Content.Shop;

internal static class LoginRewardsContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Hud.Element(nameof(LoginRewardHUDView)).On(HudStages.Home | HudStages.Exploration);
        content.Hud.Screen(nameof(LoginRewardMainView)).WithCurrencies(coins: true, diamonds: true);
    }
}
