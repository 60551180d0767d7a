/*
 * Builds both goal lookups from one list when the object is created, not on first use.
 */
namespace Modules.ZoneSimulation;

/// <summary>
/// A ref parameter can't be captured for later use, so both lookups have to be built in
/// initializers.
/// </summary>
public sealed class QuestConditionDesignAccess<T>(ref List<T> configList, ZoneDataAccessFactory.DataCache dataCache)
    : IQuestConditionDesignAccess<T>
    where T : struct, IQuestCondition
{
    public IZoneListReadAccess<T, EntityId> ByConditionId { get; } =
        ZoneDataAccessFactory.CreateSingleContainerListResolver(condition => condition.QuestConditionId, ref configList, dataCache);

    public IZoneDuplicateKeysListReadAccess<T, EntityId> ByQuestId { get; } =
        ZoneDataAccessFactory.SingleListDuplicateKey(condition => condition.QuestEntityId, ref configList);
}
