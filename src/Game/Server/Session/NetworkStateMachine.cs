namespace Pallmere.Game.Server;

public interface INetworkStateMachine : IBaseService
{
    /// <summary>
    /// Sends what the server lacks of the player's work, and returns whether it then has everything. This can take some seconds.
    /// </summary>
    bool TryDeliverWork();
}

public sealed class NetworkStateMachineState : IServiceData
{
    public IStateChart NetworkStateChart { get; set; } = null!;
}

/// <summary>
/// Manages the connection with a chart of its own, in parallel with that of the game. Whether there is a server is decided once, at the
/// start.
/// </summary>
public sealed partial class NetworkStateMachine : BaseService<NetworkStateMachineState>, INetworkStateMachine, IStateChartSetup
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;

    private readonly NetworkMasterAuthenticationState _networkMasterAuthenticationState = new();
    private readonly NetworkServerRequestQueueState _networkServerRequestQueueState = new();
    private readonly NetworkWebsocketState _networkWebsocketState = new();

    public required NetworkZoneActionQueueState NetworkZoneActionQueueState { get; init; }

    public void SetupStateChart(IStateChartEditor editor)
    {
        var mode = editor.Choice("OnlineModeChoice");
        var offline = editor.State("Offline");
        var online = editor.State("Online");

        editor.Initial().Transition().Target(mode);
        mode.Transition().Condition(NetworkInfoService.IsOfflineMode).Target(offline);
        mode.Transition().ElseCondition().Target(online);
        offline.Nest(SetupOfflineState);
        online.Nest(SetupOnlineState);
    }

    public string? GetStateChartDebugInfo() => IsActive ? State.NetworkStateChart.Handler.GetTriggerableStatesAsString() : null;

    protected override void StartService()
    {
        State.NetworkStateChart = StateChartFactory.Create(SetupStateChart);
        State.NetworkStateChart.Start();
        GameHost.MayClose = MayClose;
    }

    private void SetupOfflineState(IStateChartEditor editor)
    {
        var setup = editor.State("SetupOfflineMode");
        var waitForPlay = editor.State("WaitForReadyToPlay");
        var session = editor.State("OfflineSession");

        editor.Initial().Transition().Target(setup);

        setup.Entry(InitializeOfflineTimeServices);
        setup.TransitionDelayed(waitForPlay);

        waitForPlay.Entry(PublishZoneReady);
        waitForPlay.Event<ReadyToPlayEvent>().Target(session);
        waitForPlay.Event<RestartGameAction>().Target(setup);

        session.Entry(ZoneActionQueueService.StartUpdating);
        session.Exit(ZoneActionQueueService.StopUpdating);
        session.Exit(ServerRequestService.ClearPendingActions);
        session.Event<RestartGameAction>().Target(setup);
    }

    private void InitializeOfflineTimeServices() => TimeProvider.InitializeWithServerZoneTime(Time.UtcNow);

    private void PublishZoneReady() => MessageHub.Publish(new ZoneReadyEvent());
}
