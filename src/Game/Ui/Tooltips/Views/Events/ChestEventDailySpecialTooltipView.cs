/*
 * Adds a hint about the event's currency and a production panel to the header that the base class
 * fills. The panel appears only if the prize is a limited production building or a fragment of
 * one.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the prize of the day. For a building or a fragment, it tells what the building produces.</summary>
public sealed class ChestEventDailySpecialTooltipView : GenericHeaderTooltipView
{
    [UiRef] public Label Hint = null!;
    [UiRef] public ProductionFacts ProductionPanel = null!;

    protected override void Fill()
    {
        base.Fill();
        Hint.Text = Loca.GetText("ui.tooltip.dailySpecialHint", UiLoca.NameOf(Player.ChestEvents.GetActiveEventProgressCurrency(), 2));
        var building = ZoneKeyLookUp.GetArchetype(ZoneType) switch
        {
            ZoneArchetype.LimitedProductionBuildingType => ZoneType,
            ZoneArchetype.FragmentType => InfoService.GameDesign.Fragments.Get(ZoneType).Building,
            _ => Key.None,
        };
        ProductionPanel.SceneObject.ActiveSelf = building != Key.None;
        // Key.None has no production to look up. For a real building the figures are those of its
        // highest level, whatever level the player has reached.
        if (building != Key.None)
            ProductionPanel.ShowLimited(Stage.LimitedProductionBuildings, building, Stage.LimitedProductionBuildings.GetMaxLevel(building));
    }
}
