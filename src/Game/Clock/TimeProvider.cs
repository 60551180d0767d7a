/*
 * Gives the device's UTC time or, after InitializeWithServerZoneTime, the given time plus the
 * seconds that Time.SinceStart has counted since, and adds the shift gathered by AddTimeInSeconds
 * to either.
 */
namespace Pallmere.Game.Clock;

/// <summary>Follows the device's clock until it is told the time. From then on, it counts real seconds.</summary>
public sealed class TimeProvider : ITimeProvider
{
    public static readonly DateTime Epoch = DateTime.UnixEpoch;

    private long _extraTimeInSeconds;
    private double _realTimeSinceStartupAtInitInSeconds;
    private DateTime? _serverZoneTime;

    public DateTime GetDateTimeNow() =>
        (_serverZoneTime?.AddRoundedSeconds(GetSecondsSinceClockSynchronization()) ?? Time.UtcNow).AddSeconds(_extraTimeInSeconds);

    public void AddTimeInSeconds(long extraTimeInSeconds) => _extraTimeInSeconds += extraTimeInSeconds;

    /// <summary>
    /// Stays on the device's clock after synchronisation, but includes the added seconds.
    /// </summary>
    public long GetUnixTimeStampNow() => GetUnixTimeFromDateTime(Time.UtcNow.AddSeconds(_extraTimeInSeconds));

    public DateTime FromUnixTime(long time) => Epoch.AddSeconds(time);

    /// <summary>
    /// The division drops fractions towards zero, so half a second before the epoch gives 0, not
    /// -1.
    /// </summary>
    public long GetUnixTimeFromDateTime(DateTime time) => (time - Epoch).Ticks / TimeSpan.TicksPerSecond;

    public TimeSpan GetPositiveTimeSpan(DateTime begin, DateTime end) => end > begin ? end - begin : TimeSpan.Zero;

    public void InitializeWithServerZoneTime(DateTime dateTime)
    {
        _serverZoneTime = dateTime.ToUniversalTime();
        _realTimeSinceStartupAtInitInSeconds = Time.SinceStart;
    }

    /// <summary>
    /// Before synchronisation the subtracted value is 0, so this returns Time.SinceStart itself.
    /// </summary>
    public double GetSecondsSinceClockSynchronization() => Time.SinceStart - _realTimeSinceStartupAtInitInSeconds;
}
