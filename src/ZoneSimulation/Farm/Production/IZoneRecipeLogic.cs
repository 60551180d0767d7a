/*
 * Tracks how much of a good was made at a location against a limit; only the logic interface can
 * raise the count.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneRecipeInfo
{
    int GetProductionLimit(Key productionLocation, Key itemToProduce);
    int GetLimitedProducedAmount(Key productionLocation, Key itemToProduce);
    bool IsProductionLimitReached(Key productionLocation, Key itemToProduce);
}

public interface IZoneRecipeLogic : IZoneRecipeInfo
{
    void IncreaseLimitedProducedAmount(Key productionLocation, Key itemToProduce);
}
