namespace Pallmere.Game.Events;

internal static class GoldenPassQueries
{
    /// <summary>Returns the time until the season ends. A card that is still closing may ask when it is over.</summary>
    public static TimeSpan GetTimeLeft(this IZoneGoldenPassEventInfo pass, DateTime now) =>
        pass.HasActiveEvent() ? pass.GetTimeUntilActiveEventEnd(now) : TimeSpan.Zero;
}
