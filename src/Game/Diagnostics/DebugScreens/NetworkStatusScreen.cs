namespace Pallmere.Game.Diagnostics;

/// <summary>Shows the state of the network's chart, and the server that the game uses.</summary>
public sealed class NetworkStatusScreen : GameUiView, ILateUpdate
{
    [Install] public INetworkService NetworkService = null!;
    [Install] public NetworkStateMachine NetworkStateMachine = null!;

    [UiRef] public Label NetworkText = null!;
    [UiRef] public Label ServerText = null!;

    public void LateUpdate()
    {
        NetworkText.Text = $"NetworkState: {NetworkStateMachine.GetStateChartDebugInfo()}";
        ServerText.Text = $"Server: {(NetworkService.IsActive ? NetworkService.SessionInfo?.Url : null) ?? "-"}";
    }
}
