/*
 * Lets callers work with typed records on top of a client that is only asked for strings. Payloads
 * are serialized before the inner call, on the caller's thread. ConvertCallback wraps the success
 * callback, and ParseJsonResult turns the body into the action that reports the outcome. Failures
 * of the inner client go straight to the caller's error callback.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

/// <summary>
/// Converts requests and answers between records and JSON. Answers are read on another thread, and one that can't be read counts as a
/// failure.
/// </summary>
public sealed class JsonBodySerializerDecorator(ICoreNetworkHttp inner, IJsonSerializer json) : ICoreNetworkHttp
{
    public void Get<T>(string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, Headers? headers) =>
        inner.Get(url, ConvertCallback(successCallback, errorCallback), errorCallback, headers);

    public void Post<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, Headers? headers) =>
        inner.Post(json.SerializeObject(payload), url, ConvertCallback(successCallback, errorCallback), errorCallback, headers);

    public void Put<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, Headers? headers) =>
        inner.Put(json.SerializeObject(payload), url, ConvertCallback(successCallback, errorCallback), errorCallback, headers);

    public void SetTimeout(int timeout) => inner.SetTimeout(timeout);

    public void SetHttpProxy(string? url) => inner.SetHttpProxy(url);

    private HttpSuccessCallback<string> ConvertCallback<T>(HttpSuccessCallback<T>? onSuccess, HttpErrorCallback? onError) =>
        (body, response) =>
        {
            // A caller that asks for a string gets the body unparsed and directly within the inner
            // callback, without a detour through another thread.
            if (typeof(T) == typeof(string))
            {
                onSuccess?.Invoke((T)(object)body, response);
            }
            else
            {
                // ParseJsonResult is evaluated inside the task, so the parsing stays off the main
                // thread and only the returned action is queued there.
                BackgroundWork.Track(
                    Task.Run(() => MainThreadQueueService.QueueOnMainThread(ParseJsonResult(response, onSuccess, onError))));
            }
        };

    /// <returns>The call that reports the result, for the main thread.</returns>
    private Action ParseJsonResult<T>(HttpResponse response, HttpSuccessCallback<T>? onSuccess, HttpErrorCallback? onError)
    {
        // The try covers the parsing alone. The success callback runs later, in the returned
        // action, so its own exceptions don't lead to onError.
        try
        {
            var record = json.DeserializeObjectWithType<T>(response.Body)!;
            return () => onSuccess?.Invoke(record, response);
        }
        catch (Exception exception)
        {
            // The body isn't logged, because it may contain a token.
            return () =>
            {
                CoreLogger.Warning(
                    PallmereClientLoggerCategory.PallmereClient_Network, $"An answer is no {typeof(T).Name}: {exception.Message}");
                // The response belongs to a request that succeeded, so its status code doesn't
                // reveal this failure; only the message does.
                onError?.Invoke($"Failed to deserialize text to type {typeof(T).Name}. Exception {exception.Message}", response);
            };
        }
    }
}
