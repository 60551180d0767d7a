namespace Pallmere.Backend.Network;

public sealed partial class CoreStompSocketService
{
    public void OnWebsocketOpened()
    {
        State = StompSocketServiceState.Connecting;
        SendOrGiveUp(new StompMessage(ConnectCommand, headers: _connectHeaders), "connect");
        ExpectAnswerWithin(LongestGreeting);
    }

    public void OnWebsocketClosed(bool wasClean)
    {
        StopTimers();
        _unanswered.Clear();
        State = StompSocketServiceState.Closed;
        _listeners.Tell(listener => listener.OnDisconnected(wasClean));
    }

    public void OnWebsocketError(string exception, string errorMessage)
    {
        ReportError(exception, errorMessage, StompSocketServiceErrorLevel.Socket);
        if (!_socket.IsOpened && State is >= StompSocketServiceState.Opening and <= StompSocketServiceState.Disconnecting)
            OnWebsocketClosed(wasClean: false);
    }

    public void OnWebsocketConnectionRetryAttempt(int retryAttemptNumber) =>
        _listeners.Tell(listener => listener.OnConnectionRetryAttempt(retryAttemptNumber));

    public void OnWebsocketConnectionRetriesFailed() => _listeners.Tell(listener => listener.OnConnectionRetriesFailed());

    public void OnWebsocketMessageReceived(string message)
    {
        if (State >= StompSocketServiceState.Disconnecting)
            return;

        _incoming.Acknowledge();
        var isHeartBeat = message is "" or ['\n', ..];
        if (!isHeartBeat)
            ConsumeBackendResponse(StompMessage.FromMessage(message));
    }

    private static ResumeFailReason ParseResumeFailReason(string? reason) => reason?.ToUpperInvariant() switch
    {
        "FEATURE_NOT_ENABLED" => ResumeFailReason.FeatureNotEnabled,
        "INVALID_UUID" => ResumeFailReason.InvalidUuid,
        "CACHE_MISS" => ResumeFailReason.CacheMiss,
        _ => ResumeFailReason.Unknown,
    };

    private void ConsumeBackendResponse(StompMessage frame)
    {
        switch (frame.Command)
        {
            case "CONNECTED":
                State = StompSocketServiceState.Connected;
                StopTimers();
                SetupHeartBeats(frame);
                _listeners.Tell(listener => listener.OnConnected());
                break;
            case "RECEIPT":
                ReportResume(frame);
                TakePromises(frame)?.RaiseSuccess(frame);
                break;
            // This error doesn't have to name a receipt, because many servers don't send one for CONNECT.
            case "ERROR" when State == StompSocketServiceState.Connecting:
                _listeners.Tell(listener => listener.OnConnectionRefused());
                GiveUp(frame[StompHeaders.Message], frame.Body);
                break;
            case "ERROR" when TakePromises(frame) is { } promises:
                promises.RaiseError(frame);
                break;
            case "ERROR":
                ReportError(frame[StompHeaders.Message], frame.Body);
                break;
            default:
                Route(frame);
                break;
        }
    }

    private void ReportResume(StompMessage receipt)
    {
        if (receipt[StompHeaders.Resume] == "success")
            _listeners.Tell(listener => listener.OnResumeSuccess());
        else if (receipt[StompHeaders.Resume] == "fail")
            _listeners.Tell(listener => listener.OnResumeFail(ParseResumeFailReason(receipt[StompHeaders.ResumeFailReason])));
    }

    private StompMessagePromises? TakePromises(StompMessage answer) =>
        _unanswered.Remove(answer[StompHeaders.ReceiptId] ?? "", out var promises) ? promises : null;

    private void Route(StompMessage frame)
    {
        if (frame[StompHeaders.Plugin] is not { } plugin)
            return;

        _resumeId = frame[StompHeaders.ResumeId] ?? _resumeId;
        _plugins.GetValueOrDefault(plugin)?.OnStompFrameReceived(frame);
    }
}
