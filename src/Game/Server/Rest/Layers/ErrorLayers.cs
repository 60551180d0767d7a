using Newtonsoft.Json;

namespace Pallmere.Game.Server;

/// <summary>Turns a server that is away, and failures that nobody listens for, into messages.</summary>
public sealed class ErrorHandlingNetworkHttp(
    ICoreNetworkHttp inner, IMessageHubService hub, IJsonSerializer json, ICrashtrackingLogService crashLog) : NetworkHttpDecorator(inner)
{
    /// <summary>Leads to the error screen, with the server's own description where it gave one.</summary>
    public void HandleNetworkError(string message, HttpResponse response, string url) => hub.Publish(
        response.StatusCode is not (null or 404) && Read(response) is { } error
            ? new GameServerErrorEvent(error.Message, error.Stacktrace, error.Path)
            : new GameServerErrorEvent(message, response.Body, url));

    protected override void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next)
    {
        if (response.StatusCode == 503)
            hub.Publish(new GameServerNotAvailableEvent());
        else if (next != null)
            next(message, response);
        else
            HandleNetworkError(message, response, url);
    }

    private RespGameServerError? Read(HttpResponse response)
    {
        try
        {
            return json.DeserializeObjectWithType<RespGameServerError>(response.Body);
        }
        catch (JsonException)
        {
            crashLog.LogNonFatalException(
                $"HandleNetworkError threw an exception while deserializing the {nameof(RespGameServerError)}; "
                + $"HttpStatusCode {response.StatusCode}; Actual HttpResponseBody: {response.Body}");
            return null;
        }
    }
}

/// <summary>
/// A session that the server no longer knows concerns the whole game, and not the request that found it out, unless another session
/// has taken its place.
/// </summary>
public sealed class AuthenticationErrorHandlingNetworkHttp(ICoreNetworkHttp inner, IMessageHubService hub, Func<bool> isCurrentSession)
    : NetworkHttpDecorator(inner)
{
    protected override void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next)
    {
        if (response.StatusCode is 401 or 417 && isCurrentSession())
            hub.Publish(new NetworkAuthenticationErrorEvent(response.Describe()));
        else
            next?.Invoke(message, response);
    }
}

internal static class HttpResponseText
{
    public static string Describe(this HttpResponse response) => $"Response: {response.StatusCode}, Body: {response.Body}";
}
