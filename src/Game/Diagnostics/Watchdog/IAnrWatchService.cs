namespace Pallmere.Game.Diagnostics;

/// <summary>Notices when the main thread stands still.</summary>
public interface IAnrWatchService : IBaseService
{
    /// <summary>The game may stand still behind an advertisement.</summary>
    void SetAdvertisementRunningStatus(bool isAdvertisementRunning);
}
