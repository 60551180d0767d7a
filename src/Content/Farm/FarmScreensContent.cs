using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Content.Farm;

/// <summary>Adds the farm's screens that aren't already part of the HUD's chart, and the bubbles over its buildings.</summary>
internal static class FarmScreensContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        hud.Screen(nameof(MarketScreenView)).WithCurrencies(coins: true, diamonds: true).HearsBackKey();
        hud.Screen(nameof(ResourceFactoryScreenView)).WithCurrencies(coins: true).WithSubScreens("CoinShopView");
        hud.Screen(nameof(AnimalFeederFillView)).WithCurrencies(diamonds: true);
        hud.Screen(nameof(UpgradeableLimitedProductionBuildingScreen)).WithSubScreens("ChestEventHelpScreenMediator");
        hud.Screen(nameof(UpgradeableLimitedProductionBuildingUpgradeScreen));

        var bubbles = content.Bubbles;
        bubbles[GameWorldOverlayType.EnergyCost] = "EnergyCostBubble";
        bubbles[GameWorldOverlayType.RiftEnergyCost] = "RiftEnergyCostBubble";
        bubbles[GameWorldOverlayType.PremiumCost] = "PremiumCostBubble";
        bubbles[GameWorldOverlayType.FinishedProductions] = "FinishedProductionsBubble";
        bubbles[GameWorldOverlayType.FuelNeeded] = "FuelBubble";
        bubbles[GameWorldOverlayType.UpgradeableLimitedProductionBuildingUpgrade] = "UpgradeBubble";
        bubbles[GameWorldOverlayType.WorldPuzzlePiece] = "PuzzlePieceBubble";
        bubbles[GameWorldOverlayType.MultipleAction] = "StepProgressBubble";
    }
}
