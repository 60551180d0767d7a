/*
 * Compares calendar dates only, ignoring the time of day and without converting time zones.
 */
namespace Modules.ZoneSimulation.Utils;

public static class DateTimeHelper
{
    public static bool IsSameDay(DateTime a, DateTime b) => a.Date == b.Date;
}
