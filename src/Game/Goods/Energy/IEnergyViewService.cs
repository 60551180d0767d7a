namespace Pallmere.Game.Goods;

/// <summary>One of the three kinds of energy, as the player sees it.</summary>
public interface IEnergyViewService : IBaseService
{
    /// <summary>Returns the energy without the amount that the current work is about to use.</summary>
    int GetEnergyDisplayed();
    int GetMissingEnergy();
    int GetMaxEnergy();

    /// <summary>Subtracts the energy for an object from the shown amount in advance. This is possible for one object at a time.</summary>
    void ForeshadowEnergyConsumptionFor(EntityId entity);
    void RemoveEnergyForeshadowingFor(EntityId entity);
    int GetRemainingEnergyInvestment(EntityId entity);
    TimeSpan GetDurationToNextEnergyGeneration(DateTime atTime);

    /// <summary>Returns the seconds for one point.</summary>
    int GetEnergyFillDuration(DateTime atTime);
}

public interface IRiftEnergyViewService : IEnergyViewService;

public interface IMergeTwoEnergyViewService : IEnergyViewService;
