namespace Pallmere.Game.Server;

/// <summary>Contains the services that all server models and their handles use.</summary>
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
    /// <summary>The delay in seconds before an answer that the client creates itself.</summary>
    public const float OfflineDelay = 1;

    public DateTime Now => TimeProvider.GetDateTimeNow();
}

public sealed class ServerModelException(string message, Exception? inner = null) : Exception(message, inner);
