namespace Pallmere.Game.Events;

/// <summary>
/// The states in which a chart asks the server for a rank. The request has succeeded when the simulation has stored the rank. A failure is
/// repeated a few times quickly and then once a minute. The end of the event waits for the rank, but the farm can be played.
/// </summary>
public sealed class RankingRequest
{
    private const int MaxRequestRetries = 3;
    private const float RequestRetryDelay = 3;
    private const float SecondsAfterManyFailures = 60;

    private readonly Action<Action<PallmereErrorCode>> _send;
    private readonly Func<IStateChartStateEditor, IStateChartTransitionEditor> _onDetermined;
    private readonly RankingRetries _retries;

    private RankingRequest(
        Action<Action<PallmereErrorCode>> send, Func<IStateChartStateEditor, IStateChartTransitionEditor> onDetermined,
        RankingRetries retries) =>
        (_send, _onDetermined, _retries) = (send, onDetermined, retries);

    /// <param name="send">Sends the request. Its parameter is the callback for a failure.</param>
    public static RankingRequest Until<TDetermined>(Action<Action<PallmereErrorCode>> send, RankingRetries? retries = null)
        where TDetermined : IMessage =>
        new(send, static state => state.On<TDetermined>(), retries ?? new RankingRetries());

    /// <param name="name">The name of the rank, such as "EndRanking".</param>
    /// <returns>The state that sends the request.</returns>
    public IStateChartStateEditor AddTo(IStateChartEditor editor, string name, IStateChartVertexEditor next)
    {
        var failed = StateChartFactory.CreateEvent($"evRequest{name}Failed");
        var request = editor.State($"Request{name}");
        var retry = editor.State($"RetryRequest{name}");
        var waitLonger = editor.State("CanNotGetRanking");

        _onDetermined(request).Effect(() => _retries.RankRequestRetryCount = 0).Target(next);
        // The chart is triggered a moment later, because a request may fail before the call that sends it returns.
        request.Entry(() => _send(_ => editor.StateChart.TriggerDelayed(failed)));
        request.Event(failed).NotCondition(AreRetriesExceeded).Effect(() => _retries.RankRequestRetryCount++).Target(retry);
        request.Event(failed).Condition(AreRetriesExceeded).Target(waitLonger);
        retry.TransitionDelayed(request, RequestRetryDelay);
        waitLonger.Entry(LogFailures);
        waitLonger.TransitionDelayed(request, SecondsAfterManyFailures);
        return request;
    }

    private static void LogFailures() =>
        CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Main, $"Failed to get ranking after {MaxRequestRetries} retries");

    private bool AreRetriesExceeded() => _retries.RankRequestRetryCount >= MaxRequestRetries;
}
