namespace Pallmere.Game.Clock;

internal static class ClockArithmetic
{
    /// <summary>Adds seconds, rounded to milliseconds because the game stores no finer times.</summary>
    public static DateTime AddRoundedSeconds(this DateTime time, double seconds) =>
        time.AddMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
}
