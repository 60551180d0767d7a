namespace Modules.ZoneSimulation.Logic.Energy;

public static class StageEnergy
{
    /// <summary>The energy that obstacles take where the player is: a rift has its own.</summary>
    public static IZoneEnergyLogic GetEnergyOfCurrentStage(this IZoneLocator locator) =>
        locator.StageLogic.CurrentStage == EntityIdConstants.RiftStage ? locator.RiftEnergyLogic : locator.EnergyLogic;
}
