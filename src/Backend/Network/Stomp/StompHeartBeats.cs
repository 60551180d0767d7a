namespace Pallmere.Backend.Network;

/// <summary>
/// Watches one direction of a connection. A heartbeat is due after each interval, and the connection counts as lost when the margin has
/// passed as well.
/// </summary>
internal sealed class StompHeartBeats(ICoroutineService routines, Action? onHeartBeat, Action onTimeOut)
{
    private Routine? _check;

    public int ConnectionLostTimeoutMargin { get; set; } = 5000;

    public long IntervalInMilliseconds { get; private set; }

    /// <summary>Reads the intervals at which one side can send and wants to receive heartbeats, in milliseconds; 0 is never.</summary>
    public static (long Sends, long Wants) ParseHeartBeats(string? headerValue) =>
        headerValue?.Split(',') is [var sends, var wants, ..] ? (ParseInterval(sends), ParseInterval(wants)) : (0, 0);

    /// <summary>Starts to watch at the longer of the two intervals, unless one side doesn't use heartbeats.</summary>
    public void Initialize(long offered, long wanted)
    {
        Stop();
        if (offered == 0 || wanted == 0)
            return;

        IntervalInMilliseconds = Math.Max(offered, wanted);
        _check = routines.StartCoroutine(Check());
    }

    public void Acknowledge()
    {
        if (_check != null)
            Initialize(IntervalInMilliseconds, IntervalInMilliseconds);
    }

    public void Stop()
    {
        if (_check != null)
            routines.StopCoroutine(_check);

        _check = null;
    }

    private static long ParseInterval(string text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var interval) ? Math.Max(interval, 0) : 0;

    private IEnumerator Check()
    {
        var due = Time.SinceStart + IntervalInMilliseconds / 1000.0;
        yield return new WaitWhile(() => Time.SinceStart < due);
        onHeartBeat?.Invoke();

        yield return new WaitWhile(() => Time.SinceStart < due + ConnectionLostTimeoutMargin / 1000.0);
        onTimeOut();
    }
}
