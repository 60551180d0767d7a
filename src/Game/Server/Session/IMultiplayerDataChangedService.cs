namespace Pallmere.Game.Server;

/// <summary>Hands the server's records to whom they concern, whether they were pushed or came in an answer.</summary>
public interface IMultiplayerDataChangedService : IBaseService
{
    /// <summary>Calls the handlers of the record's exact type, in the order in which they came.</summary>
    void OnDataChanged(object record);

    /// <summary>Reads a record and hands it out. Only a type that has a handler is ever created; any other name is skipped.</summary>
    void OnDataReceived(DataNetworkMessage message);

    void Register<T>(Action<T> onChange);

    /// <summary>Drops everybody's handlers of the type.</summary>
    void Unregister<T>();
}
