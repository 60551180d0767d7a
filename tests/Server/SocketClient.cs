/*
 * Carries text messages over one WebSocket, with a reading and a writing loop that run side by
 * side. Send only puts text into an outbox, which Write empties in order, so callers don't wait
 * for the network. Close completes the outbox, and Run ends once both loops have ended.
 */
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Pallmere.TestServer;

internal sealed class SocketClient(WebSocket socket, Action cut)
{
    private readonly Channel<string> _outbox = System.Threading.Channels.Channel.CreateUnbounded<string>();

    public Account? Account { get; set; }

    /// <summary>Whether the connection was closed. The other side may not have noticed yet.</summary>
    public bool HasEnded { get; private set; }

    public int Taken { get; set; }

    public int Sent { get; private set; }

    /// <summary>
    /// Leaves the outbox open. When Read then fails, UntilCut completes the outbox, so that Write
    /// can end too.
    /// </summary>
    public void Cut()
    {
        HasEnded = true;
        cut();
    }

    /// <summary>Closes the connection after everything that was sent before has arrived.</summary>
    public void Close()
    {
        HasEnded = true;
        _outbox.Writer.TryComplete();
    }

    /// <summary>
    /// After Close the outbox takes nothing more, so the text is dropped and not counted.
    /// </summary>
    public void Send(string text) => Sent += _outbox.Writer.TryWrite(text) ? 1 : 0;

    public void Send(string command, string body, params (string Name, string Value)[] headers) => Send(Frame(command, body, headers));

    /// <summary>
    /// The command RECEIPT with the header receipt-id 7 and no body gives
    /// "RECEIPT\nreceipt-id:7\n\n\0".
    /// </summary>
    public static string Frame(string command, string body, params (string Name, string Value)[] headers) =>
        $"{command}\n{string.Concat(headers.Select(header => $"{header.Name}:{header.Value}\n"))}\n{body}\0";

    public Task Run(Action<string> take) => Task.WhenAll(UntilCut(Read(take)), UntilCut(Write()));

    private async Task UntilCut(Task work)
    {
        try
        {
            await work;
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException or IOException)
        {
            Close();
        }
    }

    private async Task Read(Action<string> take)
    {
        var buffer = new byte[1 << 16];
        var length = 0;
        while (await socket.ReceiveAsync(buffer.AsMemory(length), default) is { MessageType: WebSocketMessageType.Text } piece)
        {
            // Pieces are gathered before decoding, because a character may be split between two of
            // them.
            length += piece.Count;
            if (!piece.EndOfMessage)
                continue;

            take(Encoding.UTF8.GetString(buffer, 0, length));
            length = 0;
        }

        Close();
    }

    private async Task Write()
    {
        await foreach (var text in _outbox.Reader.ReadAllAsync())
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, default);

        // Reached only after the completed outbox is empty, so the closing frame follows the last
        // message.
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
    }
}
