namespace Pallmere.Game.Shop;

public static class VideoAdTimers
{
    /// <summary>
    /// Returns whether the process is one of the two timers of the placement. When either ends, the next video may be available.
    /// </summary>
    public static bool IsTimerOf(this IZoneVideoAdsInfo videos, EntityId placement, ProcessId process) =>
        process == videos.GetCooldownProcessId(placement) || process == videos.GetCycleProcessId(placement);
}
