using Newtonsoft.Json;

namespace Pallmere.Game.Server;

/// <summary>
/// Publishes messages when the server is unavailable, and for failures without a callback. Missing statistics never stop the game.
/// </summary>
public sealed class ErrorHandlingNetworkHttp(
    ICoreNetworkHttp inner, IMessageHubService hub, IJsonSerializer json, ICrashtrackingLogService crashLog) : NetworkHttpDecorator(inner)
{
    private static readonly string[] Statistics = ["/pallmere/tracking", "/pallmere/snippet"];

    /// <summary>Opens the error screen, with the server's own description if it has sent one.</summary>
    public void HandleNetworkError(string message, HttpResponse response, string url) => hub.Publish(
        response.StatusCode is not (null or 404) && Read(response) is { } error
            ? new GameServerErrorEvent(error.Message, error.Stacktrace, error.Path)
            : new GameServerErrorEvent(message, response.Body, url));

    protected override void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next)
    {
        if (response.StatusCode == 503 && !Array.Exists(Statistics, url.EndsWith))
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
