namespace Modules.ZoneSimulation.Logic;

public interface IZoneLevelBasedDataInfo
{
    bool HasLevelBasedData(EntityId entityId);
    bool IsLevelBasedConditionGoal(EntityId entityId);
    int? GetLevelBasedAmount(EntityId entityId, int level);
    ZoneTypeNames.Key? GetLevelBasedItem(EntityId entityId, int level);
    ZoneIntData GetLevelBasedIntData(ZoneLevelBasedIntData levelBasedIntData, int level);
    (int? Amount, ZoneTypeNames.Key? Item) GetLevelBasedData(EntityId entityId, int level);
    int? GetQuestConditionAmount(EntityId condition);
    ZoneTypeNames.Key? GetQuestConditionItem(EntityId condition);
}

public interface IZoneLevelBasedDataLogic : IZoneLevelBasedDataInfo;
