namespace Modules.ZoneSimulation.Logic;

/// <summary>Receives everything that could finish a task. Only the golden pass has tasks.</summary>
public sealed class ZoneUpdateTaskLogic(IZoneGoldenPassEventLogic goldenPassEventLogic) : IZoneUpdateTaskLogic
{
    public void UpdateTasks(ZoneTaskType taskType, Key key, int value) =>
        goldenPassEventLogic.UpdateTasks(taskType, key, value);
}
