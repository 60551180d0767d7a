using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.ObfuscateData;

namespace Pallmere.Game.Server;

/// <summary>
/// The one gateway to the game's server. Offline it runs too, but has no session and sends nothing. A request that is answered with
/// 401, 417 or 503 calls nobody back: those concern the whole game, and become messages.
/// </summary>
public interface INetworkService : IBaseService, IRequestChannel, IServerAccount, IServerEndpoints
{
    /// <summary>The game has no server at all.</summary>
    bool PermanentlyOffline { get; }

    /// <summary>None before a login.</summary>
    SessionInfo? SessionInfo { get; }

    IDeviceInfoService DeviceInfoService { get; }
    IObfuscateDataService ObfuscateDataService { get; }
    PortalService PortalService { get; }
    string DefaultServer { get; }
    string? ConnectedMasterUrl { get; }
    string? SocketUrl { get; }
    string? SocketToken { get; }

    /// <summary>A stack for texts and bytes that sends no session token.</summary>
    ICoreNetworkHttp CreateNetworkHttp();

    /// <summary>The same without the server's password: the campaigns add <see cref="GetAuthHeaders"/> themselves.</summary>
    ICoreNetworkHttp CreateCrmHttp();

    Dictionary<string, List<string>> GetAuthHeaders();

    /// <summary>Ends in a <see cref="ZoneAndCharacterStateReceivedEvent"/> or a <see cref="NetworkErrorEvent"/>.</summary>
    void RequestInitialGameState();

    /// <summary>None until the server has sent the player's state.</summary>
    RespGetInitialData? GetCurrentData();

    /// <summary>Completes the activity on failure too.</summary>
    void RequestSocketServerCredentials(IStateChartDoActivity doActivity);

    void SendZoneActionBatch(ZoneActionRequestBatch batch, Action onSuccess, Action<PallmereErrorCode> onFailure);

    /// <summary>Logs out and drops all actions that wait.</summary>
    void InvalidateSessionAndZoneData();

    void InvalidateZoneData();
}
