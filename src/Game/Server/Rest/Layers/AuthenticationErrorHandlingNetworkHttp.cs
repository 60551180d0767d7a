namespace Pallmere.Game.Server;

/// <summary>
/// Handles a session that the server no longer accepts. This concerns the whole game and not just the request that was refused, unless
/// there is already another session.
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
