/*
 * Stores the progress of running quests and their goals. GetQuestState derives NotStarted and
 * Completed, because a quest's record is removed on completion.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneQuestState
{
    public EntityId EntityId;
    public QuestState State;
    public int StartLevel;
}

[JsonRecord]
public struct ZoneQuestConditionState
{
    public EntityId GoalId;
    public int Value;
    public bool Complete;
}

public enum QuestState
{
    NotStarted = 0,
    Active = 1,
    GoalsCompleted = 2,
    Completed = 3,
}
