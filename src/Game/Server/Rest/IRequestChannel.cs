namespace Pallmere.Game.Server;

/// <param name="Action">An action as JSON with type names.</param>
public readonly record struct DataZoneAction(string Action)
{
    public override string ToString() => $"DataZoneAction: {Action}";
}

/// <param name="ClassName">The simple name of the record that the payload contains as JSON.</param>
public readonly record struct DataNetworkMessage(string ClassName, string Payload);

/// <summary>Sends requests. Each of them calls back exactly once, on the main thread.</summary>
public interface IRequestChannel
{
    void RequestUniversal(
        IServerRequest request, Action<List<DataNetworkMessage>?, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail);

    void RequestData<T>(IServerRequest request, Action<T, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail);

    /// <summary>Sends a request whose answer is empty.</summary>
    void RequestAction(IServerRequest request, Action onSuccess, Action<PallmereErrorCode> onFail);
}
