namespace Modules.ZoneSimulation.Logic.Energy;

public static class StageEnergy
{
    /// <summary>The kind of energy that obstacles on the current stage need. Rifts have their own.</summary>
    public static IZoneEnergyLogic GetEnergyOfCurrentStage(this IZoneLocator locator) =>
        locator.StageLogic.CurrentStage == EntityIdConstants.RiftStage ? locator.RiftEnergyLogic : locator.EnergyLogic;
}
