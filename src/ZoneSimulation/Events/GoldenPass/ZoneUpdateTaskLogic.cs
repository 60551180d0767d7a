namespace Modules.ZoneSimulation.Logic;

/// <summary>Where features report what may finish a task. The golden pass is the only one that has tasks.</summary>
public sealed class ZoneUpdateTaskLogic(IZoneGoldenPassEventLogic goldenPassEventLogic) : IZoneUpdateTaskLogic
{
    public void UpdateTasks(ZoneTaskType taskType, Key key, int value) =>
        goldenPassEventLogic.UpdateTasks(taskType, key, value);
}
