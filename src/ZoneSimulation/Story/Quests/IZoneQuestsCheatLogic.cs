/*
 * Declares commands that force quest progress; IZoneQuestLogic inherits them, so its implementers
 * have to supply them too.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public interface IZoneQuestsCheatLogic
{
    void CheatUnlockQuest(EntityId questId);
    void CheatCompleteQuestConditions(EntityId questId, bool forceComplete);
    void CheatCompleteQuestCondition(EntityId questId, EntityId conditionId);
    void CheatCompleteQuest(EntityId questId);
    void CheatCompleteAllActiveQuests(bool andFollowup);
    void CheatAddToCompletedQuests(EntityId questId);
}
