/*
 * Read-only view of a stage milestone quest: its condition, required amount and points.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IStageMilestoneQuestInfo
{
    EntityId QuestId { get; }
    EntityId ConditionId { get; }
    string Description { get; }
    Key Icon { get; }
    int Points { get; }
    int RequiredAmount { get; }
}
