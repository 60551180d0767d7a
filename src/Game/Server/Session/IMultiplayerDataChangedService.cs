namespace Pallmere.Game.Server;

/// <summary>Passes the server's records on to their handlers. They come with an answer, or the server sends them by itself.</summary>
public interface IMultiplayerDataChangedService : IBaseService
{
    /// <summary>Calls the handlers for exactly this type of record, in the order in which they were registered.</summary>
    void OnDataChanged(object record);

    /// <summary>Reads a record and calls its handlers. Types without a handler are ignored and never created.</summary>
    void OnDataReceived(DataNetworkMessage message);

    void Register<T>(Action<T> onChange);

    /// <summary>Removes all handlers of the type.</summary>
    void Unregister<T>();
}
