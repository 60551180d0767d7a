namespace Pallmere.Game.Clock;

/// <summary>The game's clock. All its times are UTC.</summary>
public interface ITimeProvider
{
    /// <summary>Once synchronised, setting the device's clock doesn't move it.</summary>
    DateTime GetDateTimeNow();

    /// <summary>Shifts every later reading, also across synchronisations.</summary>
    void AddTimeInSeconds(long extraTimeInSeconds);

    /// <summary>Follows the device's clock, synchronised or not.</summary>
    long GetUnixTimeStampNow();

    DateTime FromUnixTime(long time);

    /// <summary>A local time counts as if it were UTC.</summary>
    long GetUnixTimeFromDateTime(DateTime time);

    /// <summary>Zero when the end lies before the beginning.</summary>
    TimeSpan GetPositiveTimeSpan(DateTime begin, DateTime end);

    void InitializeWithServerZoneTime(DateTime dateTime);

    double GetSecondsSinceClockSynchronization();
}
