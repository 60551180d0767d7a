namespace Modules.ZoneSimulation.Logic;

/// <summary>The reason why an item is granted.</summary>
public enum ItemCollectContext
{
    Undefined = 0,
    Stage = 1,
    LevelUp = 2,
    NpcLevelUp = 3,
    QuestReward = 4,
    AdminChange = 5,
    FriendReferral = 6,
    Shop = 7,
    EventAction = 8,
    MigrationCompensation = 9,
    EnergyOverTime = 10,
    Cheat = 11,
}
