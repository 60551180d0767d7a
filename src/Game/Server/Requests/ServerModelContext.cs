namespace Pallmere.Game.Server;

/// <summary>What all server models and their handles work with.</summary>
public sealed record ServerModelContext(
    bool IsOfflineMode,
    IServerRequestService RequestService,
    IZoneSimulationService ZoneSimulationService,
    ITimedTaskService TimedTaskService,
    ITimeProvider TimeProvider,
    IMultiplayerDataChangedService Pushes,
    IInfoService InfoService,
    IMessageHubService MessageHub)
{
    /// <summary>How many seconds an answer takes that the client makes up itself.</summary>
    public const float OfflineDelay = 1;

    public DateTime Now => TimeProvider.GetDateTimeNow();
}

public sealed class ServerModelException(string message, Exception? inner = null) : Exception(message, inner);
