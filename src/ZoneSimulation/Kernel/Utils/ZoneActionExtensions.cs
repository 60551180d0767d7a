namespace Modules.ZoneSimulation.Utils;

public static class ZoneActionExtensions
{
    /// <summary>Whether the server may refuse the action because it is older than the last one.</summary>
    public static bool RequiresExecutionTimeCheck<T>(this T zoneAction)
        where T : IZoneAction =>
        zoneAction is not (IZoneCheatAction or IZoneExecutionTimeIgnore);
}
