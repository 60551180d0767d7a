namespace Modules.ZoneSimulation.Logic;

public interface IZoneMazeEventGoalInfo
{
    bool IsMazeEventQuest(EntityId questId);
}
