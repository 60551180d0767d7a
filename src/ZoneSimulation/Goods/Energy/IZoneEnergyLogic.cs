namespace Modules.ZoneSimulation.Logic.Energy;

public interface IZoneEnergyProvider
{
    TimeSpan GetDurationToNextEnergyGeneration(DateTime atTime);
    bool IsEnergyConsumable(Key zoneType);
    bool TryGetEnergyConsumableEnergyAmount(Key zoneType, out ZoneIntData energyAmount);

    /// <summary>The seconds that each point takes.</summary>
    int GetEnergyFillDuration(DateTime atTime);

    int GetCurrentEnergy(DateTime atTime);
    int GetCurrentMaxEnergy(DateTime atTime);
    int GetEnergyCostFor(EntityId item);
    int GetEnergyCostForLootValue(EntityId entityId);
    int GetInvestedEnergyIn(EntityId item);
    int GetRemainingEnergyInvestment(EntityId item);
    int GetEnergyCostFor(Key item, int amount);
}

public interface IZoneEnergyLogic : IZoneEnergyProvider
{
    void NormaliseEnergy(DateTime atTime);
    void DeductEnergy(int energy);
    void AddEnergy(int energy, ItemCollectContext context);
    void AddEnergyConsumable(Key zoneType, int amount);
    IZoneCompositeListWriteAccess<ZoneInvestedEnergyState, EntityId, EntityId> Data { get; }

    /// <summary>
    /// Refuses unless the object takes energy and its loot can be granted. Neither the amount nor the player's energy is checked.
    /// </summary>
    void EnsureInvestable(EntityId item, int energy);

    void InvestEnergy(EntityId item, int energy);

    /// <summary>Reduces the energy that the object still needs, without taking any from the player.</summary>
    void ReduceObjectEnergy(EntityId entityId, int energy);

    void RemoveInvestedEnergyData(EntityId entityId);
}
