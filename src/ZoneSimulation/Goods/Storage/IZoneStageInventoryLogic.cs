/*
 * Separates reading a stage's goods from changing them, so code that holds only the info interface
 * can list, count and check costs. Each call takes a stage id, because the same good is counted
 * separately on each stage.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageInventoryInfo
{
    IReadOnlyList<ZoneIntData> GetContent(EntityId stageId);
    int GetAmount(Key zoneType, EntityId stageId);
    ItemDeductionInfo CanDeduct(ZoneIntData zoneIntData, EntityId stageId, bool useHardCurrency, bool throwException);
    ItemListDeductionInfo CanDeduct(IReadOnlyList<ZoneIntData> zoneIntData, EntityId stageId, bool useHardCurrency, bool throwException);
}

public interface IZoneStageInventoryLogic : IZoneStageInventoryInfo
{
    void Deduct(ZoneIntData amount, EntityId stageId, bool useHardCurrency);
    void Deduct(List<ZoneIntData> amounts, EntityId stageId, bool useHardCurrency);
    void Add(ZoneIntData amount, EntityId stageId);
    void Add(List<ZoneIntData> amounts, EntityId stageId);
}
