namespace Pallmere.Game.Shop;

public static class VideoAdTimers
{
    /// <summary>The end of either of a placement's two timers may free its next video.</summary>
    public static bool IsTimerOf(this IZoneVideoAdsInfo videos, EntityId placement, ProcessId process) =>
        process == videos.GetCooldownProcessId(placement) || process == videos.GetCycleProcessId(placement);
}
