namespace Pallmere.Game.Clock;

/// <summary>The game's clock. All its times are UTC.</summary>
public interface ITimeProvider
{
    /// <summary>
    /// Returns the time of the game. After it was synchronised with a server, changing the device's clock has no effect on it.
    /// </summary>
    DateTime GetDateTimeNow();

    /// <summary>Moves the clock by this time for good, even if it is synchronised again.</summary>
    void AddTimeInSeconds(long extraTimeInSeconds);

    /// <summary>Returns the time of the device's clock, even after the game's clock was synchronised.</summary>
    long GetUnixTimeStampNow();

    DateTime FromUnixTime(long time);

    /// <summary>Converts a time to Unix seconds. A local time is treated as if it were UTC.</summary>
    long GetUnixTimeFromDateTime(DateTime time);

    /// <summary>Returns the time between both, or zero if the end is before the beginning.</summary>
    TimeSpan GetPositiveTimeSpan(DateTime begin, DateTime end);

    void InitializeWithServerZoneTime(DateTime dateTime);

    double GetSecondsSinceClockSynchronization();
}
