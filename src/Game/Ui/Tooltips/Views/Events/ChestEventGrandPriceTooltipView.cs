/*
 * Presents the grand prize building with its production at the highest level and the item that its
 * last upgrade costs. Fill needs an upgrade cost config for ZoneType and closes the screen without
 * one. The optional button starts the guidance to the building and clears the way to it by closing
 * the screens.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the event's building at its last level. If its data is <c>true</c>, it has a button that leads there.</summary>
public sealed class ChestEventGrandPriceTooltipView : GameTooltipView
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public Label Headline = null!;
    [UiRef] public Label HintText = null!;
    [UiRef] public Label GuidanceText = null!;
    [UiRef] public ProductionFacts Facts = null!;
    [UiRef] public Button GuidanceButton = null!;

    protected override void OnLoaded() => GuidanceButton.Clicked.Add(ShowGuidance);

    protected override void Fill()
    {
        GuidanceButton.SceneObject.ActiveSelf = Extra is true;
        var upgrades = Stage.UpgradeableLimitedProductionBuildingInfo;
        var buildings = Stage.LimitedProductionBuildings;
        if (upgrades.GetUpgradeCostConfig(ZoneType) is not { } costs)
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, "Tried to open ui for building with no upgrade costs.");
            CloseView();
            return;
        }

        var level = upgrades.GetMaxLevel(ZoneType);
        var name = UiLoca.NameOf(ZoneType);
        // Takes the item of the last upgrade. The array starts at 0, so a highest level of 3 reads
        // entry 2.
        Headline.Text = $"{name}: {UiLoca.NameOf(costs.UpgradeCosts[level - 1].ZoneType)}";
        Facts.Show(buildings.GetSummarizedRewardsToLevel(ZoneType, level), buildings.GetProductionConfig(ZoneType).ProductionTimeInSeconds,
            null);
        HintText.Text = Loca.GetText("ui.tooltip.grandPrizeHint", name);
        GuidanceText.Text = Loca.GetText("ui.tooltip.goTo", name);
    }

    /// <summary>
    /// The tooltip closes itself in addition to the command, which asks for the current screen to
    /// be closed.
    /// </summary>
    private void ShowGuidance()
    {
        GuidanceService.GuideMeTo(ZoneType);
        MessageHub.Publish(new UiHudStateEvents.CloseCurrentScreenCommand());
        CloseView();
    }
}
