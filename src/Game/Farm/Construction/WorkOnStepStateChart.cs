namespace Pallmere.Game.Farm;

/// <summary>Invests energy in the current step of a site, as much as the player has.</summary>
public sealed class WorkOnStepStateChart() : BaseActionStateChart("WorkState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act()
    {
        var energy = InfoService.Player.Energy;
        var points = Math.Min(energy.GetCurrentEnergy(TimeService.GetDateTimeNow()), energy.GetRemainingEnergyInvestment(EntityId));
        var point = new ZoneCollectAction { Id = EntityId, ZoneType = WorldObject.ZoneType };
        for (var paid = 0; paid < points; paid++)
            MessageHub.Publish(point);
    }
}
