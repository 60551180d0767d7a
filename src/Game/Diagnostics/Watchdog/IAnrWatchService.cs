namespace Pallmere.Game.Diagnostics;

/// <summary>Detects when the main thread is blocked.</summary>
public interface IAnrWatchService : IBaseService
{
    /// <summary>Sets whether an advertisement is running, because the main thread may be blocked behind it.</summary>
    void SetAdvertisementRunningStatus(bool isAdvertisementRunning);
}
