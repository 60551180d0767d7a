/*
 * Stores a player's progress in the golden pass event: lanes, tasks and rewards not yet claimed.
 * As a struct it is changed by copying and assigning back, but copies share the lists.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneGoldenPassEventState
{
    public EntityId ActiveEvent;
    /// <summary>
    /// Can be true without an active event, when the pass was paid for ahead.
    /// </summary>
    public bool EnergyPassLaneUnlocked;
    public bool GoldenPassLaneUnlocked;
    public bool ProductionSlotUnlocked;
    public int EventProgress;
    public List<ZoneGoldenPassTaskState> CurrentDailyTasks;
    public List<ZoneGoldenPassTaskState> CurrentOngoingTasks;
    public List<ZoneGoldenPassTaskState> FinishedUnseenTasks;
    public int CompletedTasksCount;
    public int CurrentEventDay;
    public int LastSeenMilestoneIndexInPopupView;
    public EntityId LastUnlockedReward;
    public EntityId LastUnlockedDailyTask;
    public EntityId LastUnlockedOngoingTask;
    public List<EntityId> UnclaimedFreeRewards;
    public List<EntityId> UnclaimedEnergyRewards;
    public List<EntityId> UnclaimedGoldenRewards;
}

[JsonRecord]
public struct ZoneGoldenPassTaskState
{
    public EntityId EntityId;
    public int ConnectedPlayerLevel;
    public bool IsFinished;
    public int ProgressCount;
}
