namespace Pallmere.Game.Farm;

/// <summary>Pays for the current step of a site that is built with energy, as far as the player's energy goes.</summary>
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
