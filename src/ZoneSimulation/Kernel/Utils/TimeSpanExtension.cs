/*
 * Counts whole seconds and drops the fraction towards zero, so 1.9 seconds give 1.
 */
namespace Modules.ZoneSimulation.Utils;

public static class TimeSpanExtension
{
    public static int GetTotalSeconds(this TimeSpan timeSpan) => (int)(timeSpan.Ticks / TimeSpan.TicksPerSecond);
}
