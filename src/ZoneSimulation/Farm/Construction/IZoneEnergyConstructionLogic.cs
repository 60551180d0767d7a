namespace Modules.ZoneSimulation.Logic;

public interface IZoneEnergyConstructionInfo
{
    bool CanUseDynamiteForCurrentEnergyConstructionStep(EntityId entityId);
}

public interface IZoneEnergyConstructionLogic : IZoneEnergyConstructionInfo
{
    /// <summary>Invests energy. Returns true if the object is finished and has to be removed from the world.</summary>
    bool InvestEnergy(EntityId entityId);

    bool ReduceObjectEnergy(EntityId entityId, int energy);
}
