namespace Modules.ZoneSimulation.Logic;

public interface IZoneMazeEventGoalInfo
{
    /// <summary>Returns the current goal. Its ids are invalid if there is none left.</summary>
    MazeEventGoalInfo GetCurrentGoal();
    MazeEventGoalPrizeInfo GetPrizeInfo();
    bool IsMazeEventQuest(EntityId questId);
}

public readonly record struct MazeEventGoalInfo(
    EntityId QuestId, EntityId ConditionId, string? DescriptionLocaKey, List<ZoneIntData>? Rewards);
