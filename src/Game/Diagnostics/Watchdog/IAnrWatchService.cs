namespace Pallmere.Game.Diagnostics;

/// <summary>Notices when the main thread stands still.</summary>
public interface IAnrWatchService : IBaseService;
