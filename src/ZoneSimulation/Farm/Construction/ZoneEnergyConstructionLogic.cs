/*
 * Completes construction steps through energy rather than materials. Both public operations change
 * the energy and then share TryCompleteConstructionStep, which advances the construction when
 * nothing remains to invest. A finished entity is either converted here or left to the caller, who
 * must remove it when the result is true.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Constructions whose steps need energy, which is invested point by point or by dynamite.</summary>
public sealed class ZoneEnergyConstructionLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneEnergyConstructionLogic
{
    /// <summary>
    /// Looked up at each use, because it depends on which stage is current.
    /// </summary>
    private IZoneEnergyLogic Energy => Locator.GetEnergyOfCurrentStage();

    public bool CanUseDynamiteForCurrentEnergyConstructionStep(EntityId entityId) =>
        Locator.ConstructionLogic.GetCurrentConstructionStepConfig(entityId, out _).PlayerCanUseDynamite;

    public bool InvestEnergy(EntityId entityId)
    {
        if (Energy.GetRemainingEnergyInvestment(entityId) < 1)
            throw Refusal("Ec needs no more energy investment");

        Energy.InvestEnergy(entityId, 1);
        return TryCompleteConstructionStep(entityId);
    }

    public bool ReduceObjectEnergy(EntityId entityId, int energy)
    {
        Energy.ReduceObjectEnergy(entityId, energy);
        return TryCompleteConstructionStep(entityId);
    }

    private bool TryCompleteConstructionStep(EntityId entityId)
    {
        // With 5 points needed and 4 invested, 1 remains and the step stays open. The next point
        // brings it to 0 and completes it.
        if (Energy.GetRemainingEnergyInvestment(entityId) > 0)
            return false;

        // Clears the finished step's investment, so that it isn't counted towards the next step.
        Energy.RemoveInvestedEnergyData(entityId);
        Locator.ConstructionLogic.CompleteEnergyConstructionStep(entityId);
        if (Locator.ConstructionLogic.IsUnderConstruction(entityId))
            return false;

        // Without a type to convert into, the finished object has no further use, so the caller is
        // told to remove it.
        if (Locator.ConvertZoneTypeLogic.GetConvertType(entityId) == Key.None)
            return true;

        Locator.ConvertZoneTypeLogic.ConvertEntity(entityId, selectAfterCreation: false);
        return false;
    }
}
