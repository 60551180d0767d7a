/*
 * Keeps one combined delegate for each registered record type. OnDataReceived finds the type by
 * name, reads the payload and passes the record to OnDataChanged.
 */
namespace Pallmere.Game.Server;

public sealed class NetworkMessageState : IServiceData
{
    public Dictionary<Type, Action<object>> MessageHandler { get; } = [];
}

/// <inheritdoc cref="IMultiplayerDataChangedService"/>
public sealed class MultiplayerDataChangedService : BaseService<NetworkMessageState>, IMultiplayerDataChangedService
{
    public void OnDataChanged(object record) => State.MessageHandler.GetValueOrDefault(record.GetType())?.Invoke(record);

    public void OnDataReceived(DataNetworkMessage message)
    {
        if (GetTypeByName(message.ClassName) is { } type
            && WireText.TryRead(message.Payload, json => PallmereJsonConvert.DeserializeObject(json, type), out var record))
        {
            OnDataChanged(record);
        }
    }

    /// <summary>
    /// The first handler is added to null, which yields just that handler; later ones are appended.
    /// The wrapping lambda isn't kept, so handlers can only be removed by type.
    /// </summary>
    public void Register<T>(Action<T> onChange) =>
        State.MessageHandler[typeof(T)] = State.MessageHandler.GetValueOrDefault(typeof(T)) + (record => onChange((T)record));

    public void Unregister<T>() => State.MessageHandler.Remove(typeof(T));

    /// <summary>
    /// Compares names without namespaces, so registered types need distinct short names.
    /// </summary>
    private Type? GetTypeByName(string className) => State.MessageHandler.Keys.FirstOrDefault(type => type.Name == className);
}
