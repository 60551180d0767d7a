/*
 * Forwards data that the server pushes over the socket to the game's data handlers. While the
 * service runs, it is registered under one plugin name as a callback of the STOMP client. A frame
 * that passes the checks is parsed into a ServerMessage, and its records go one by one to
 * MultiplayerDataChangedService.
 */
namespace Pallmere.Game.Server;

/// <summary>Receives the messages that the server sends by itself.</summary>
public interface IPallmereSocketPushService : IBaseService;

/// <inheritdoc cref="IPallmereSocketPushService"/>
public sealed class PallmereSocketPushService : BaseService, IPallmereSocketPushService, IStompSocketServiceMessageCallback
{
    private const string PluginName = "events";

    [Install] public IMultiplayerDataChangedService MultiplayerDataChangedService = null!;
    [Install] public IStompSocketService StompSocketService = null!;

    public void OnStompFrameReceived(IStompMessage message)
    {
        // The prefix test is ordinal and exact, so a body with a space after the brace is dropped
        // before any parsing. A null body is dropped too, because null == true is false.
        if (message.Command == "MESSAGE" && message.Body?.StartsWith("""{"dataObjects":[""", StringComparison.Ordinal) == true
            && WireText.TryRead(message.Body, static json => PallmereJsonConvert.DeserializeObject<ServerMessage>(json), out var push))
        {
            push.DataObjects?.ForEach(Deliver);
        }
    }

    protected override void StartService() => StompSocketService.StompService.RegisterPluginMessageCallback(PluginName, this);

    protected override void StopService() => StompSocketService.StompService.UnregisterPluginMessageCallback(PluginName);

    private void Deliver(DataNetworkMessage record)
    {
        // The try block surrounds a single record. If the second of three records throws, the
        // first and the third are still delivered.
        try
        {
            MultiplayerDataChangedService.OnDataReceived(record);
        }
        catch (Exception failure)
        {
            // A readable record can still lack something that its handler needs. That is no reason to end the game.
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Network, $"Skipped a push of the server: {failure}");
        }
    }
}
