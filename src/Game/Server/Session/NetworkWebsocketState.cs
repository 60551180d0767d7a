namespace Pallmere.Game.Server;

/// <summary>
/// Keeps the socket connected while the player is in the world. Nothing else depends on the socket, so it tries again for ever.
/// </summary>
public sealed class NetworkWebsocketState : GameState
{
    private static readonly float[] RetryIntervals = [1, 2, 3, 5, 8, 13, 21];

    [Install] public IStompSocketService StompSocketService = null!;
    [Install] public INetworkService NetworkService = null!;

    private readonly BackoffWaitState _waitAfterRefusal = new() { SecondsToWait = RetryIntervals, GracePeriodBetweenRetries = 60 };
    private int _retryIntervalIndex;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var running = editor.State("SocketSession");
        editor.Initial().Transition().Target(running);
        running.Nest(SetupConnection);

        // This also applies while the socket is connecting, because it would otherwise connect later with the token of this session.
        running.Exit(StompSocketService.DisconnectFromWebSocket);
    }

    private void SetupConnection(IStateChartEditor editor)
    {
        var hasCredentials = editor.Choice("HasSocketCredentials");
        var request = editor.State("RequestSocketServerCredentials");
        var gotCredentials = editor.Choice("RequestCredentialsSuccessChoice");
        var waitForCredentials = editor.State("WaitForRetryCredentials");
        var connecting = editor.State("TryConnectToWebSocketState");
        var setup = editor.Step("SetupState", connecting, ResetRetryIntervalIndex);
        var connected = editor.State("ConnectedState");
        var dropped = editor.State("TryQuickReconnect");
        var failed = editor.State("ConnectingFailedState");
        var refused = editor.State("ConnectingRefusedState");

        editor.Initial().Transition().Target(hasCredentials);
        hasCredentials.Transition().Condition(HasSocketCredentials).Target(setup);
        hasCredentials.Transition().ElseCondition().Target(request);

        request.Do(NetworkService.RequestSocketServerCredentials);
        request.Transition().Target(gotCredentials);
        gotCredentials.Transition().Condition(HasSocketCredentials).Target(setup);
        gotCredentials.Transition().ElseCondition().Target(waitForCredentials);
        waitForCredentials.TransitionDelayed(request, 3);

        connecting.On<StompConnectedEvent>().Target(connected);
        connecting.On<StompDisconnectedEvent>().Target(failed);
        connecting.On<StompRefusedEvent>().Target(refused);
        connecting.Entry(TryConnectToWebSocket);

        connected.Entry(ResetRetryIntervalIndex);
        connected.On<StompDisconnectedEvent>().Target(dropped);

        dropped.TransitionDelayed(connecting);
        failed.TransitionDelayed(connecting, 0.5f);

        // The socket also tries again by itself, and may succeed in the meantime.
        failed.On<StompConnectedEvent>().Target(connected);
        failed.On<StompRefusedEvent>().Target(refused);

        refused.Nest(_waitAfterRefusal.SetupStateChart);
        refused.Transition().Target(request);
    }

    private bool HasSocketCredentials() => NetworkService is { SocketUrl.Length: > 0, SocketToken.Length: > 0 };

    private void ResetRetryIntervalIndex() => _retryIntervalIndex = 0;

    private void TryConnectToWebSocket()
    {
        StompSocketService.ConnectToWebSocket(NetworkService.SocketUrl, NetworkService.SocketToken, RetryIntervals[_retryIntervalIndex]);
        _retryIntervalIndex = Math.Min(_retryIntervalIndex + 1, RetryIntervals.Length - 1);
    }
}
