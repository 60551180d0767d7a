namespace Pallmere.Game.Server;

/// <param name="Action">One zone action, as JSON with type names.</param>
public readonly record struct DataZoneAction(string Action)
{
    public override string ToString() => $"DataZoneAction: {Action}";
}

/// <param name="ClassName">The simple name of the record whose JSON the payload is.</param>
public readonly record struct DataNetworkMessage(string ClassName, string Payload);

/// <summary>The posts that carry requests. Each calls back exactly once, on the main thread.</summary>
public interface IRequestChannel
{
    void RequestUniversal(
        IServerRequest request, Action<List<DataNetworkMessage>?, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail);

    void RequestData<T>(IServerRequest request, Action<T, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail);

    /// <summary>For a request whose answer is empty.</summary>
    void RequestAction(IServerRequest request, Action onSuccess, Action<PallmereErrorCode> onFail);
}
