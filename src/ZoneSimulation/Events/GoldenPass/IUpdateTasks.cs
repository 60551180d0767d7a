namespace Modules.ZoneSimulation.Logic;

public interface IUpdateTasks
{
    void UpdateTasks(ZoneTaskType taskType, ZoneTypeNames.Key key, int value);
}
