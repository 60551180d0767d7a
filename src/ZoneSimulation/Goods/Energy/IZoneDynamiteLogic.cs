namespace Modules.ZoneSimulation.Logic;

public interface IZoneDynamiteInfo
{
    /// <summary>Returns the objects that a blast would reach, in no order and without their damage.</summary>
    List<AffectedObjectData> FindObjectsInRange(EntityId stageId, Cell centerCell, Key dynamiteType);

    bool HasEnoughHardCurrency(EntityId entityId);
    int GetHardCurrencyCost(EntityId entityId);
}

public interface IZoneDynamiteLogic : IZoneDynamiteInfo
{
    void UseDynamite(Key dynamiteType, EntityId stageId, Cell centerCell);
    void UseDynamite(EntityId entity);
}
