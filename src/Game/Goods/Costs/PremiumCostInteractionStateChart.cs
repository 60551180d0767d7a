/*
 * Shows the premium bubble of the object through EnergyBubbleService and counts the costs as
 * payable when the player has enough hard currency for it.
 */
namespace Pallmere.Game.Goods;

/// <summary>Keeps its bubble until something is deselected.</summary>
public sealed class PremiumCostInteractionStateChart : BaseCostInteractionStateChart
{
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;

    protected override void ShowCostOverlay() => EnergyBubbleService.ShowPremiumBubbleOverlay(EntityId);

    protected override bool CanPayCosts() => InfoService.Stage.DynamiteInfo.HasEnoughHardCurrency(EntityId);
}
