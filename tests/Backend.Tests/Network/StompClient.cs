/*
 * Signs a new server account in over the real socket classes and turns each callback into a short
 * Diary entry, so that a test can compare the whole sequence of events in one assertion. Both the
 * STOMP tests and the chat tests connect through it.
 */
namespace Pallmere.Backend.Tests;

/// <summary>A connection that records everything its listener is told.</summary>
internal sealed class StompClient : IStompSocketServiceConnectionCallbacks
{
    private readonly LoopbackServer _server;

    public StompClient(LoopbackServer server, ICoroutineService routines)
    {
        _server = server;
        Account = server.Portal.AddAccount();
        Stomp = new CoreStompSocketService(new ReconnectingWebSocket(routines), routines);
        Stomp.RegisterConnectionCallbacks(this);
    }

    public Account Account { get; }

    public CoreStompSocketService Stomp { get; }

    public List<string> Diary { get; } = [];

    /// <summary>
    /// Without a passcode the account's own token is sent. A failed opening is retried twice, a
    /// second apart. Zero timeouts don't mean endless waiting: the tests see an unanswered CONNECT
    /// given up after about ten seconds.
    /// </summary>
    public void Connect(string? passcode = null) => Stomp.Connect(
        new Uri(_server.SocketAddress),
        new() { ConnectionRetryAttempts = 2, ConnectionRetryIntervalInMilliseconds = 1000, ConnectionTimeoutInMilliseconds = 0,
            TimeoutInMilliseconds = 0 },
        [new("passcode", passcode ?? Account.SocketToken), new("accept-version", "1.2"), new("heart-beat", "5000,20000")]);

    public void OnConnected() => Diary.Add("connected");

    public void OnDisconnected(bool wasClean) => Diary.Add(wasClean ? "closed" : "lost");

    public void OnResumeSuccess() => Diary.Add("resumed");

    public void OnResumeFail(ResumeFailReason reason) => Diary.Add($"{reason}");

    /// <summary>
    /// The details and the level are dropped; a null description becomes an empty entry.
    /// </summary>
    public void OnError(string? shortDescription, string detailedInformation, StompSocketServiceErrorLevel level) =>
        Diary.Add($"{shortDescription}");

    public void OnHeartbeatTimeout() => Diary.Add("silence");

    public void OnConnectionRetryAttempt(int retryAttemptNumber) => Diary.Add($"retry {retryAttemptNumber}");

    public void OnConnectionRetriesFailed() => Diary.Add("gave up");

    public void OnConnectionRefused() => Diary.Add("refused");
}
