using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

/// <summary>A layer of an HTTP client. It can add headers to requests, and reads the answers before the layers above it.</summary>
public abstract class NetworkHttpDecorator(ICoreNetworkHttp inner) : ICoreNetworkHttp
{
    public void Get<T>(string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, Headers? headers) =>
        inner.Get(url, Wrap(successCallback), Wrap(errorCallback, url), Prepare(headers));

    public void Post<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, Headers? headers) =>
        inner.Post(payload, url, Wrap(successCallback), Wrap(errorCallback, url), Prepare(headers));

    public void Put<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, Headers? headers) =>
        inner.Put(payload, url, Wrap(successCallback), Wrap(errorCallback, url), Prepare(headers));

    public void SetTimeout(int timeout) => inner.SetTimeout(timeout);

    public void SetHttpProxy(string? url) => inner.SetHttpProxy(url);

    /// <summary>
    /// Returns a copy of the headers with another entry. The original can't be changed, because callers use it for several requests.
    /// </summary>
    protected static Headers With(Headers? headers, string name, List<string> values) => new(headers ?? []) { [name] = values };

    protected static string? HeaderOf(HttpResponse response, string name) => response.Headers.GetValueOrDefault(name)?.FirstOrDefault();

    protected virtual Headers? Prepare(Headers? headers) => headers;

    protected virtual void OnSuccess(HttpResponse response) { }

    protected virtual void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next) =>
        next?.Invoke(message, response);

    private HttpSuccessCallback<T> Wrap<T>(HttpSuccessCallback<T>? next) => (result, response) =>
    {
        OnSuccess(response);
        next?.Invoke(result, response);
    };

    private HttpErrorCallback Wrap(HttpErrorCallback? next, string url) => (message, response) => OnFailure(message, response, url, next);
}
