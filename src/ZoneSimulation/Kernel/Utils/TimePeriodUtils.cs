namespace Modules.ZoneSimulation.Utils;

/// <summary>Counts periods, such as days or weeks, from the earliest date that can be represented.</summary>
public static class TimePeriodUtils
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <param name="now">The time to check.</param>
    /// <param name="timeSpanPerPeriod">The length of a period.</param>
    /// <param name="timeShift">The time after midnight at which the periods begin.</param>
    public static int GetPassedTimePeriods(DateTime now, TimeSpan timeSpanPerPeriod, TimeSpan timeShift)
    {
        var passed = (now - DateTime.MinValue).TotalMilliseconds - timeShift.TotalMilliseconds;
        return CalculationUtils.ToInt(Math.Floor(passed / timeSpanPerPeriod.TotalMilliseconds));
    }

    public static int GetCurrentDay(DateTime now) => GetPassedTimePeriods(now, Day, TimeSpan.Zero);

    /// <inheritdoc cref="GetPassedTimePeriods"/>
    /// <returns>The remaining time, which is never zero. At the start of a period, it is the whole period.</returns>
    public static TimeSpan GetRemainingTimeInTimePeriod(DateTime now, TimeSpan timeSpanPerPeriod, TimeSpan timeShift)
    {
        var period = timeSpanPerPeriod.TotalMilliseconds;
        var remaining = period - (now - DateTime.MinValue - timeShift).TotalMilliseconds % period;
        return TimeSpan.FromTicks((long)Math.Round(remaining, MidpointRounding.AwayFromZero) * TimeSpan.TicksPerMillisecond);
    }

    public static TimeSpan GetRemainingDailyTime(DateTime now) => GetRemainingTimeInTimePeriod(now, Day, TimeSpan.Zero);
}
