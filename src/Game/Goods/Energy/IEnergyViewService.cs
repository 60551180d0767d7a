namespace Pallmere.Game.Goods;

/// <summary>One of the three energies, as the player sees it.</summary>
public interface IEnergyViewService : IBaseService
{
    /// <summary>Without what the work in hand is going to take.</summary>
    int GetEnergyDisplayed();
    int GetMissingEnergy();
    int GetMaxEnergy();

    /// <summary>For one object at a time.</summary>
    void ForeshadowEnergyConsumptionFor(EntityId entity);
    void RemoveEnergyForeshadowingFor(EntityId entity);
    int GetRemainingEnergyInvestment(EntityId entity);
    TimeSpan GetDurationToNextEnergyGeneration(DateTime atTime);

    /// <summary>Seconds for one point.</summary>
    int GetEnergyFillDuration(DateTime atTime);
}

public interface IRiftEnergyViewService : IEnergyViewService;

public interface IMergeTwoEnergyViewService : IEnergyViewService;
