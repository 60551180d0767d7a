/*
 * Finds goals of one condition type by their own id or by their quest's id.
 */
namespace Modules.ZoneSimulation;

/// <summary>The goals of one kind.</summary>
public interface IQuestConditionDesignAccess<T>
    where T : struct, IQuestCondition
{
    IZoneListReadAccess<T, EntityId> ByConditionId { get; }
    /// <summary>
    /// One quest can have several goals of the same kind, so a key may repeat here.
    /// </summary>
    IZoneDuplicateKeysListReadAccess<T, EntityId> ByQuestId { get; }
}
