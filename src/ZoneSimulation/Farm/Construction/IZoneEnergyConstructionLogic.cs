namespace Modules.ZoneSimulation.Logic;

public interface IZoneEnergyConstructionInfo
{
    bool CanUseDynamiteForCurrentEnergyConstructionStep(EntityId entityId);
}

public interface IZoneEnergyConstructionLogic : IZoneEnergyConstructionInfo
{
    /// <summary>True when the object is finished and has to leave the world.</summary>
    bool InvestEnergy(EntityId entityId);

    bool ReduceObjectEnergy(EntityId entityId, int energy);
}
