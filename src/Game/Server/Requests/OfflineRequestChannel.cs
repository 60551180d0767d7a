namespace Pallmere.Game.Server;

/// <summary>
/// Answers all requests without a server, so that nothing waits for ever. The only request that succeeds is that for a new name.
/// </summary>
internal sealed class OfflineRequestChannel(IZoneSimulationService simulation) : IRequestChannel
{
    public void RequestUniversal(
        IServerRequest request, Action<List<DataNetworkMessage>?, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail)
    {
        if (request is not NicknameUpdateRequest rename)
            onFail(PallmereErrorCode.NO_INTERNET_CONNECTION);
        else if (simulation.ExecuteServerAction(new ZoneChangeNicknameAction { Name = rename.Nickname }))
            onSuccess(null, null);
        else
            onFail(PallmereErrorCode.ZONE_SIMULATION_ERROR);
    }

    public void RequestData<T>(IServerRequest request, Action<T, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail) =>
        onFail(PallmereErrorCode.NO_INTERNET_CONNECTION);

    public void RequestAction(IServerRequest request, Action onSuccess, Action<PallmereErrorCode> onFail) =>
        onFail(PallmereErrorCode.NO_INTERNET_CONNECTION);
}
