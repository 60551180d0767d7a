namespace Modules.ZoneSimulation.Logic;

public interface IZoneDynamiteInfo
{
    bool HasEnoughHardCurrency(EntityId entityId);
    int GetHardCurrencyCost(EntityId entityId);
}

public interface IZoneDynamiteLogic : IZoneDynamiteInfo
{
    void UseDynamite(ZoneTypeNames.Key dynamiteType, EntityId stageId, Cell centerCell);
    void UseDynamite(EntityId entity);
}
