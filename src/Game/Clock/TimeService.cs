/*
 * Forwards each call to the one clock in the service state, so that its users share the same time
 * and the same adjustments to it.
 */
namespace Pallmere.Game.Clock;

public sealed class TimeServiceState : IServiceData
{
    public TimeProvider TimeProvider { get; } = new();
}

/// <summary>Provides the game's clock as a service. Each start creates a new clock.</summary>
public sealed class TimeService : BaseService<TimeServiceState>, ITimeProvider
{
    /// <summary>
    /// Reads the clock from the state on each access and doesn't keep it in a field, so calls after
    /// a new start can't use the clock of an earlier one.
    /// </summary>
    private TimeProvider Clock => State.TimeProvider;

    public DateTime GetDateTimeNow() => Clock.GetDateTimeNow();

    public void AddTimeInSeconds(long extraTimeInSeconds) => Clock.AddTimeInSeconds(extraTimeInSeconds);

    public long GetUnixTimeStampNow() => Clock.GetUnixTimeStampNow();

    public DateTime FromUnixTime(long time) => Clock.FromUnixTime(time);

    public long GetUnixTimeFromDateTime(DateTime time) => Clock.GetUnixTimeFromDateTime(time);

    public TimeSpan GetPositiveTimeSpan(DateTime begin, DateTime end) => Clock.GetPositiveTimeSpan(begin, end);

    public void InitializeWithServerZoneTime(DateTime dateTime) => Clock.InitializeWithServerZoneTime(dateTime);

    public double GetSecondsSinceClockSynchronization() => Clock.GetSecondsSinceClockSynchronization();
}
