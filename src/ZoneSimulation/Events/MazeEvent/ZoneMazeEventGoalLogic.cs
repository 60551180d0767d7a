/*
 * Picks the quests of the active maze event out of all active quests and turns them into display
 * data. The main quest is told from the others by its skin: GetCurrentGoal leaves it out, while
 * GetPrizeInfo asks for it alone. Nothing is stored, so each call reflects the quests of that
 * moment.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The maze event's quests as its screens show them: one goal at a time, and the main quest as the grand prize.</summary>
public sealed class ZoneMazeEventGoalLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneMazeEventGoalInfo
{
    public MazeEventGoalInfo GetCurrentGoal()
    {
        var quests = Locator.Quests;
        // Unsorted, so the first match in the order of the quest logic wins; without a match the
        // id is a default one, which the validity check catches.
        var goal = quests.GetAllActiveQuests(sort: false, excludeHidden: true)
            .FirstOrDefault(quest => IsMazeEventQuest(quest) && !IsMainQuest(quest));
        if (!goal.IsValid)
            return default;

        var condition = quests.GetAllConditionsOfQuest(goal, sorted: false).GetFirst();
        return new(goal, condition, quests.GetConditionDescriptionLocaKey(goal, condition), quests.GetQuestRewards(goal));
    }

    public MazeEventGoalPrizeInfo GetPrizeInfo() =>
        MazeEventGoalPrizeInfo.Of(
            Locator, Locator.MazeEventLogic.GetActiveEventId(), ZoneQuestSkin.MazeStageEventMain) is { QuestId.IsValid: true } info
            ? info
            : throw Refusal("There is no Grand Prize setup for this Maze Event");

    /// <summary>
    /// The event's quests carry the event's id as their stage id, not the id of a single maze
    /// stage.
    /// </summary>
    public bool IsMazeEventQuest(EntityId questId) => Locator.Quests.GetQuestStageId(questId) == Locator.MazeEventLogic.GetActiveEventId();

    private bool IsMainQuest(EntityId questId) => Locator.Quests.GetQuestSkin(questId) == ZoneQuestSkin.MazeStageEventMain;
}
