namespace Pallmere.Backend.Network;

public delegate void HttpSuccessCallback<in T>(T response, HttpResponse httpResponse);

public delegate void HttpErrorCallback(string errorMessage, HttpResponse httpResponse);

/// <summary>
/// Sends HTTP requests. Each one ends in exactly one of its two callbacks, on the main thread. Payloads and results are texts or byte
/// arrays.
/// </summary>
public interface ICoreNetworkHttp
{
    void Get<T>(string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, HttpHeaders? headers);

    void Post<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, HttpHeaders? headers);

    void Put<T, TPayload>(
        TPayload payload, string url, HttpSuccessCallback<T> successCallback, HttpErrorCallback errorCallback, HttpHeaders? headers);

    /// <param name="timeout">The time-out in seconds.</param>
    void SetTimeout(int timeout);

    /// <summary>Sets the proxy for all later requests of the process. An empty address switches it off.</summary>
    void SetHttpProxy(string? url);
}
