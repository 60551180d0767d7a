/*
 * Fills the tooltip of a treasure with the first material of its last construction step and its
 * one-time rewards.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows what a treasure needs to be built, and what it gives.</summary>
public sealed class BuildableTreasureTooltipView : HeadedTooltipView
{
    [UiRef] public ZoneTypeImage Building = null!;
    [UiRef] public ZoneTypeImage Cost = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public RewardRowView RewardItemsPool = null!;

    protected override void Fill()
    {
        base.Fill();
        // The step is an index from 0, so with 4 steps the last is 3.
        var lastStep = Stage.Construction.GetConstructionStepAmount(ZoneType) - 1;
        // Without materials this gives a default entry, whose default type leaves the cost text
        // empty below.
        var material = Stage.Construction.GetRequiredMaterials(ZoneType, lastStep, Player.LevelXp.Level).FirstOrDefault();
        Building.ZoneType = ZoneType;
        Cost.ZoneType = material.ZoneType;
        CostText.Text = material.ZoneType == default
            ? ""
            : Loca.GetText("ui.tooltip.builtWith", UiLoca.NameOf(material.ZoneType, material.Value));
        RewardItemsPool.Show(Stage.OneTimeRewards.GetRewards(ZoneType));
    }
}
