namespace Modules.ZoneSimulation.Logic;

public interface IZoneRecipeInfo
{
    int GetProductionLimit(ZoneTypeNames.Key productionLocation, ZoneTypeNames.Key itemToProduce);
    int GetLimitedProducedAmount(ZoneTypeNames.Key productionLocation, ZoneTypeNames.Key itemToProduce);
    bool IsProductionLimitReached(ZoneTypeNames.Key productionLocation, ZoneTypeNames.Key itemToProduce);
}

public interface IZoneRecipeLogic : IZoneRecipeInfo
{
    void IncreaseLimitedProducedAmount(ZoneTypeNames.Key productionLocation, ZoneTypeNames.Key itemToProduce);
}
