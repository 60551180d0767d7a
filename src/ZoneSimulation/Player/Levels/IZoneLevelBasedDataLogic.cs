/*
 * Looks up amounts and types that vary with a level, for callers and for quest conditions.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneLevelBasedDataInfo
{
    bool HasLevelBasedData(EntityId entityId);
    bool IsLevelBasedConditionGoal(EntityId entityId);
    /// <summary>
    /// Null means that no table has this id, so the caller can fall back to a fixed amount.
    /// </summary>
    int? GetLevelBasedAmount(EntityId entityId, int level);
    Key? GetLevelBasedItem(EntityId entityId, int level);
    ZoneIntData GetLevelBasedIntData(ZoneLevelBasedIntData levelBasedIntData, int level);
    (int? Amount, Key? Item) GetLevelBasedData(EntityId entityId, int level);
    int? GetQuestConditionAmount(EntityId condition);
    Key? GetQuestConditionItem(EntityId condition);
}

public interface IZoneLevelBasedDataLogic : IZoneLevelBasedDataInfo;
