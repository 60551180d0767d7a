/*
 * Reports progress on tasks of a type for a key.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IUpdateTasks
{
    void UpdateTasks(ZoneTaskType taskType, Key key, int value);
}
