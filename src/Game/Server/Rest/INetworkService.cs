using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.ObfuscateData;

namespace Pallmere.Game.Server;

/// <summary>
/// Communicates with the game's server. Offline the service also runs, but has no session and sends nothing. If the server answers with
/// status 401, 417 or 503, no callback is called; since these concern the whole game, they are published as messages.
/// </summary>
public interface INetworkService : IBaseService, IRequestChannel, IServerAccount, IServerEndpoints
{
    /// <summary>Whether the game has no server at all.</summary>
    bool PermanentlyOffline { get; }

    /// <summary>The session, or null before a login.</summary>
    SessionInfo? SessionInfo { get; }

    IDeviceInfoService DeviceInfoService { get; }
    IObfuscateDataService ObfuscateDataService { get; }
    PortalService PortalService { get; }
    string DefaultServer { get; }
    string? ConnectedMasterUrl { get; }
    string? SocketUrl { get; }
    string? SocketToken { get; }

    /// <summary>Creates a client for texts and bytes that doesn't send the session's token.</summary>
    ICoreNetworkHttp CreateNetworkHttp();

    /// <summary>Creates the same client without the server's password. The campaigns add <see cref="GetAuthHeaders"/> themselves.</summary>
    ICoreNetworkHttp CreateCrmHttp();

    Dictionary<string, List<string>> GetAuthHeaders();

    /// <summary>
    /// Requests the player's state. The result is a <see cref="ZoneAndCharacterStateReceivedEvent"/> or a <see cref="NetworkErrorEvent"/>.
    /// </summary>
    void RequestInitialGameState();

    /// <summary>Returns the data from the server, or null until they have arrived.</summary>
    RespGetInitialData? GetCurrentData();

    /// <summary>Requests the address and the token of the socket. The activity is completed even if this fails.</summary>
    void RequestSocketServerCredentials(IStateChartDoActivity doActivity);

    /// <summary>Asks for nothing in particular, and calls back if the server answers at all.</summary>
    void Ping(Action onAnswer);

    void SendZoneActionBatch(ZoneActionRequestBatch batch, Action onSuccess, Action<PallmereErrorCode> onFailure);

    /// <summary>Logs out and removes all actions that haven't been sent.</summary>
    void InvalidateSessionAndZoneData();

    void InvalidateZoneData();
}
