namespace Modules.ZoneSimulation.Logic;

public interface IZoneMazeEventGoalInfo
{
    /// <summary>Its ids are invalid when no goal is left.</summary>
    MazeEventGoalInfo GetCurrentGoal();
    MazeEventGoalPrizeInfo GetPrizeInfo();
    bool IsMazeEventQuest(EntityId questId);
}

public readonly record struct MazeEventGoalInfo(
    EntityId QuestId, EntityId ConditionId, string? DescriptionLocaKey, List<ZoneIntData>? Rewards);
