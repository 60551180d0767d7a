/*
 * Answers whether a quest is hidden and what it's called.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public interface IQuestInfo
{
    bool IsQuestHidden(EntityId quest);
    string GetName(EntityId quest);
}
