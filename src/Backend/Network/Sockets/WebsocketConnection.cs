using System.Buffers;
using System.Collections.Concurrent;
using System.Net.WebSockets;

namespace Pallmere.Backend.Network;

/// <summary>
/// One attempt to connect, and the connection if it succeeds. It reports on the main thread, and never after it was disposed.
/// </summary>
internal sealed class WebsocketConnection : IDisposable
{
    public const int NoStatus = 1005;
    private const int Dropped = 1006;
    private static readonly TimeSpan LongestClose = TimeSpan.FromSeconds(5);
    private static readonly ConcurrentDictionary<WebsocketConnection, bool> Listening = [];

    private readonly ClientWebSocket _socket = new();
    private readonly CancellationTokenSource _abort = new();

    // Only one message can be sent at a time, so each waits for the one before.
    private Task _sending = Task.CompletedTask;
    private bool _isDisposed;
    private int _sent;
    private volatile int _received;

    /// <summary>
    /// The number of messages of each open connection. Tests compare them with the server's to see whether any is still on its way.
    /// </summary>
    public static IEnumerable<(int Sent, int Received)> Traffic =>
        Listening.Select(static open => (open.Key._sent, open.Key._received));

    public required Action Opened { get; init; }

    public required Action<string> Received { get; init; }

    /// <summary>Called with the error when the connection can't be opened.</summary>
    public required Action<string> Failed { get; init; }

    /// <summary>Called with the close code when the connection has ended.</summary>
    public required Action<int> Closed { get; init; }

    /// <summary>Whether the connection is open, as far as the main thread has been told.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>The HTTP status of the answer to the handshake.</summary>
    public int Status => _socket.HttpStatusCode == 0 ? NoStatus : (int)_socket.HttpStatusCode;

    public void Open(Uri uri, SocketConfiguration config) => BackgroundWork.Track(Connect(uri, config));

    public void Send(string text) =>
        Enqueue(() => _socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, _abort.Token));

    public void Close()
    {
        IsOpen = false;
        _abort.CancelAfter(LongestClose);
        Enqueue(() => _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _abort.Token));
    }

    public void Dispose()
    {
        _isDisposed = true;
        IsOpen = false;
        _abort.Cancel();
        _socket.Dispose();
    }

    private static TimeSpan Limit(int milliseconds) =>
        milliseconds > 0 ? TimeSpan.FromMilliseconds(milliseconds) : Timeout.InfiniteTimeSpan;

    private async Task Connect(Uri uri, SocketConfiguration config)
    {
        try
        {
            _socket.Options.CollectHttpResponseDetails = true;
            foreach (var (name, value) in config.HandShakeHeaders)
                _socket.Options.SetRequestHeader(name, value);

            using var invoker = new HttpMessageInvoker(HttpTransport.CreateHandler(Limit(config.ConnectionTimeoutInMilliseconds)));
            using var timeout = CancellationTokenSource.CreateLinkedTokenSource(_abort.Token);
            timeout.CancelAfter(Limit(config.TimeoutInMilliseconds));
            await _socket.ConnectAsync(uri, invoker, timeout.Token).ConfigureAwait(false);
        }
        catch (Exception failure)
        {
            Report(isOpen: false, () => Failed(failure.Message));
            return;
        }

        Report(isOpen: true, Opened);
        _ = Listen();
    }

    private async Task Listen()
    {
        var code = Dropped;
        Listening[this] = true;
        try
        {
            await ReceiveUntilClosed();
            code = (int?)_socket.CloseStatus ?? NoStatus;
            if (_socket.State == WebSocketState.CloseReceived)
                await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _abort.Token);
        }
        catch (Exception failure) when (IsBrokenConnection(failure))
        {
            // The close code tells whether the server had announced the end before.
        }

        Report(isOpen: false, () => Closed(code));
        Listening.TryRemove(this, out _);
    }

    private async Task ReceiveUntilClosed()
    {
        var message = new ArrayBufferWriter<byte>();
        while (true)
        {
            var piece = await _socket.ReceiveAsync(message.GetMemory(4096), _abort.Token);
            if (piece.MessageType == WebSocketMessageType.Close)
                return;

            message.Advance(piece.Count);
            if (!piece.EndOfMessage)
                continue;

            var text = Encoding.UTF8.GetString(message.WrittenSpan);
            message.ResetWrittenCount();
            if (piece.MessageType == WebSocketMessageType.Text)
                Report(isOpen: null, () => Received(text));
            _received++;
        }
    }

    private void Enqueue(Func<Task> send)
    {
        _sent++;
        _sending = BackgroundWork.Track(SendAfter(_sending));

        async Task SendAfter(Task previous)
        {
            await previous.ConfigureAwait(false);
            try
            {
                await send().ConfigureAwait(false);
            }
            catch (Exception failure) when (IsBrokenConnection(failure))
            {
                // This ends the receiving loop, which reports the loss.
                _abort.Cancel();
            }
        }
    }

    private static bool IsBrokenConnection(Exception failure) =>
        failure is WebSocketException or OperationCanceledException or ObjectDisposedException or IOException;

    private void Report(bool? isOpen, Action report) => MainThreadQueueService.QueueOnMainThread(() =>
    {
        if (_isDisposed)
            return;

        IsOpen = isOpen ?? IsOpen;
        report();
    });
}
