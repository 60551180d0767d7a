namespace Pallmere.Game.Diagnostics;

/// <summary>Tells where the network's chart stands, and which server the game talks to.</summary>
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
