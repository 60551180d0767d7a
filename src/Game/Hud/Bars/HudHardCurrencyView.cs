namespace Pallmere.Game.Hud;

/// <summary>Shows the player's diamonds on the main HUD.</summary>
public sealed class HudHardCurrencyView : CashShopEntranceView
{
    public static bool AreVideoAdsEnabledOnPlatform() => !ApplicationHelper.IsWebGL();

    protected override void OnOpenedView()
    {
        CountHardCurrency();
        base.OnOpenedView();
    }
}
