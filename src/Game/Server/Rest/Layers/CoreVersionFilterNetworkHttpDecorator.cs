/*
 * Adds the game's version to the headers of each request, replacing an entry of the same name, and
 * watches failed answers for the status that triggers the version callback.
 */
using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

/// <summary>Sends the version of the game, and reports if the server refuses it.</summary>
public sealed class CoreVersionFilterNetworkHttpDecorator(ICoreNetworkHttp inner, Action versionErrorReceived) : NetworkHttpDecorator(inner)
{
    public const int VersionRefused = 418;

    protected override Headers? Prepare(Headers? headers) => With(headers, "X-ClientVersion", [ApplicationHelper.Version]);

    protected override void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next)
    {
        if (response.StatusCode == VersionRefused)
            versionErrorReceived();
        // A refused version is passed on too, so the request's own error callback still runs,
        // after versionErrorReceived.
        next?.Invoke(message, response);
    }
}
