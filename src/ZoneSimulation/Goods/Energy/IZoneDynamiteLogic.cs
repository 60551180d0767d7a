namespace Modules.ZoneSimulation.Logic;

public interface IZoneDynamiteInfo
{
    /// <summary>What a blast would hit, unsorted and still without damage.</summary>
    List<AffectedObjectData> FindObjectsInRange(EntityId stageId, Cell centerCell, Key dynamiteType);

    bool HasEnoughHardCurrency(EntityId entityId);
    int GetHardCurrencyCost(EntityId entityId);
}

public interface IZoneDynamiteLogic : IZoneDynamiteInfo
{
    void UseDynamite(Key dynamiteType, EntityId stageId, Cell centerCell);
    void UseDynamite(EntityId entity);
}
