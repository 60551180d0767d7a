using System.Net;
using System.Security.Authentication;

namespace Pallmere.Backend.Network;

/// <summary>
/// Sends requests over the real network. It never repeats a request, and network errors aren't thrown but reported. The time-out applies
/// until the answer begins. A large file can then take as long as it keeps arriving.
/// </summary>
public sealed class NetworkHttp : ICoreNetworkHttp
{
    private const float DefaultTimeoutInSeconds = 60;
    private const int BytesInPart = 1 << 16;

    private float _timeoutInSeconds = -1;

    /// <summary>The largest answer in bytes. A larger one counts as an error.</summary>
    public int LargestAnswer { get; init; } = 1 << 28;

    /// <summary>How long an answer that has begun may pause.</summary>
    public TimeSpan LongestPause { get; init; } = TimeSpan.FromSeconds(20);

    private TimeSpan TimeOut => TimeSpan.FromSeconds(_timeoutInSeconds > 0 ? _timeoutInSeconds : DefaultTimeoutInSeconds);

    public void Get<T>(
        string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, HttpHeaders? headers) =>
        Send(HttpMethod.Get, null, url, successCallback, errorCallback, headers);

    public void Post<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, HttpHeaders? headers) =>
        Send(HttpMethod.Post, payload, url, successCallback, errorCallback, headers);

    public void Put<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, HttpHeaders? headers) =>
        Send(HttpMethod.Put, payload, url, successCallback, errorCallback, headers);

    public void SetTimeout(int timeout)
    {
        if (timeout < 1)
            CoreLogger.Error(NetworkLoggerEnum.Network_Http, "Do not call SetTimeout with a value of less than 1.");
        else
            _timeoutInSeconds = timeout;
    }

    /// <summary>Sets the time-out. A value of 0 or less restores the default.</summary>
    public void SetTimeout(float timeoutInSeconds) => _timeoutInSeconds = timeoutInSeconds;

    public void SetHttpProxy(string? url) => HttpTransport.SetProxy(string.IsNullOrEmpty(url) ? null : new Uri(url));

    private async Task<byte[]> ReadBody(HttpContent content, CancellationTokenSource silence)
    {
        var body = new MemoryStream();
        var part = new byte[BytesInPart];
        silence.CancelAfter(LongestPause);
        await using var stream = await content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
        while (await stream.ReadAsync(part, silence.Token).ConfigureAwait(false) is > 0 and var length)
        {
            if (body.Length + length > LargestAnswer)
                throw new HttpRequestException($"The answer has more than {LargestAnswer} bytes.");
            body.Write(part, 0, length);
            silence.CancelAfter(LongestPause);
        }

        return body.ToArray();
    }

    private static Action Answer<T>(
        HttpResponseMessage message, byte[] bytes, HttpSuccessCallback<T> onSuccess, HttpErrorCallback onError)
    {
        var response = new HttpResponse
        {
            StatusCode = (int)message.StatusCode, RequestState = RequestState.Finished, Body = Encoding.UTF8.GetString(bytes),
        };
        foreach (var (name, values) in message.Headers.NonValidated.Concat(message.Content.Headers.NonValidated))
            response.Headers[name] = [.. values];

        if (!message.IsSuccessStatusCode && message.StatusCode != HttpStatusCode.NotModified)
            return () => onError(message.ReasonPhrase ?? "", response);

        var result = (typeof(T) == typeof(byte[]) ? bytes : (object)response.Body) is T value ? value : default;
        return () => onSuccess(result!, response);
    }

    private static (RequestState State, string Text) Describe(Exception failure, HttpRequestMessage request, bool hasTimedOut) =>
        failure switch
        {
            OperationCanceledException when !hasTimedOut => (RequestState.Aborted, "REST request was aborted"),
            OperationCanceledException when HttpTransport.IsStillConnecting(request) =>
                (RequestState.ConnectionTimedOut, "Connection to the server timed out"),
            OperationCanceledException => (RequestState.TimedOut, "Connection timed out"),
            { InnerException: AuthenticationException } => (RequestState.Error, $"The request encountered a TlsException: {failure}"),
            _ => (RequestState.Error, $"The request encountered an error: {failure}"),
        };

    private static bool HasNoConnection(Exception failure) => failure is HttpRequestException
    {
        HttpRequestError:
            HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError or HttpRequestError.SecureConnectionError,
    };

    private void Send<T>(
        HttpMethod method, object? payload, string url, HttpSuccessCallback<T> onSuccess, HttpErrorCallback onError, HttpHeaders? headers)
    {
        var address = new Uri(url, UriKind.Absolute);
        BackgroundWork.Track(Exchange());

        async Task Exchange()
        {
            using var request = new HttpRequestMessage(method, address);
            using var silence = new CancellationTokenSource(TimeOut);
            try
            {
                request.SetRawDataFromPayload(payload);
                request.SetHeaders(headers);
                using var message = await HttpTransport.Client
                    .SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
                var body = await ReadBody(message.Content, silence);
                MainThreadQueueService.QueueOnMainThread(Answer(message, body, onSuccess, onError));
            }
            catch (Exception failure)
            {
                var (state, text) = Describe(failure, request, silence.IsCancellationRequested);
                var response = new HttpResponse { RequestState = state, Body = text, MayHaveArrived = !HasNoConnection(failure) };
                MainThreadQueueService.QueueOnMainThread(() => onError(text, response));
            }
        }
    }
}
