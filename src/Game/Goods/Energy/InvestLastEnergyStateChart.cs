namespace Pallmere.Game.Goods;

/// <summary>
/// Invests all remaining energy if it isn't enough to clear the object. The object then needs that much less the next time.
/// </summary>
public sealed class InvestLastEnergyStateChart() : BaseActionStateChart("InvestState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act()
    {
        var energy = this.EnergyInfo();
        var left = energy.GetCurrentEnergy(TimeService.GetDateTimeNow());
        if (left == 0 || left >= energy.GetRemainingEnergyInvestment(EntityId))
            return;
        if (this.IsInRift())
        {
            MessageHub.Publish(new ZoneInvestRiftEnergyAction { Id = EntityId, energyInvestment = left });
            return;
        }

        for (var point = 0; point < left; point++)
            MessageHub.Publish(new ZoneInvestEnergyAction { Id = EntityId });
    }
}
