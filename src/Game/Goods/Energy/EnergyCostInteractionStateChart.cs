/*
 * Supplies the energy rules for a chart that asks for a price before an object is worked on:
 * whether anything is still owed, whether the player can pay, and what is published if not.
 * Amounts come from the view service that IsInRift selects anew at each access.
 */
namespace Pallmere.Game.Goods;

public sealed class EnergyCostInteractionStateChart : BaseCostInteractionStateChart
{
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;
    [Install] public IEnergyViewService MainEnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;

    /// <summary>Whether the price is shown first. Otherwise the payment is checked at once.</summary>
    public bool ShowEnergyOverlay { get; init; }

    /// <summary>Whether the player can begin with a single point.</summary>
    public bool AllowPartialEnergyInvestment { get; init; } = true;

    private IEnergyViewService EnergyViewService => this.IsInRift() ? RiftEnergyViewService : MainEnergyViewService;

    protected override bool RequiresCosts() => EnergyViewService.GetRemainingEnergyInvestment(EntityId) > 0;

    protected override bool ShouldShowOverlay() => ShowEnergyOverlay;

    protected override void ShowCostOverlay() => EnergyBubbleService.ShowEnergyBubbleOverlay(EntityId);

    protected override void HideCostOverlay()
    {
        // After the player has moved on, the bubble is no longer this chart's to remove, so it is
        // left alone.
        if (EnergyBubbleService.IsActive && !EnergyBubbleService.HasMovedOnFrom(EntityId))
            EnergyBubbleService.HideBubbleOverlay(EntityId);
    }

    /// <summary>
    /// With 3 points displayed and a cost of 5, partial investment passes (3 &gt;= 1), but without
    /// it the check fails (3 &gt;= 5).
    /// </summary>
    protected override bool CanPayCosts() =>
        EnergyViewService.GetEnergyDisplayed() >= (AllowPartialEnergyInvestment ? 1 : InfoService.Stage.Energy.GetEnergyCostFor(EntityId));

    protected override void PublishCannotPayCostsEvent() => this.PublishEnergyIsZero();
}
