namespace Pallmere.Game.Goods;

/// <summary>
/// Invests energy in its object: one point or, in a rift, everything that the player has. It fails if the player has none.
/// </summary>
public sealed class InvestEnergyStateChart : BaseChoiceStateChart
{
    [Install] public IEnergyViewService MainEnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;

    private IEnergyViewService EnergyViewService => this.IsInRift() ? RiftEnergyViewService : MainEnergyViewService;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "HasEnergyChoice", () =>
            EnergyViewService.GetEnergyDisplayed() > 0, editor.Step("InvestEnergyState", success, PublishZoneAction), fail);

    private void PublishZoneAction()
    {
        if (this.IsInRift())
            MessageHub.Publish(new ZoneInvestRiftEnergyAction { Id = EntityId, energyInvestment = EnergyViewService.GetEnergyDisplayed() });
        else
            MessageHub.Publish(new ZoneInvestEnergyAction { Id = EntityId });
    }
}
