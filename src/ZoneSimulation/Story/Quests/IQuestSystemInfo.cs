/*
 * Adds membership and goal display lookups for a single quest system.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public interface IQuestSystemInfo : IQuestInfo
{
    bool ContainsQuest(EntityId quest);
    IQuestConditionTypeInfo GetConditionInfo(EntityId condition);
}
