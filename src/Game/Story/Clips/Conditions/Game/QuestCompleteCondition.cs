/*
 * Met if the quest is completed, even before the checkpoint was reached.
 */
namespace Pallmere.Game.Story;

public sealed class QuestCompleteCondition(EntityReference questId)
    : StateCondition(game => game.Player.QuestsInfo.IsQuestCompleted(questId));
