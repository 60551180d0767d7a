namespace Pallmere.Game.Server;

/// <summary>Reports the version that the server sends in its answers.</summary>
public sealed class VersionCheckNetworkHttpDecorator(ICoreNetworkHttp inner, Action<string> onVersionReceived) : NetworkHttpDecorator(inner)
{
    protected override void OnSuccess(HttpResponse response) => ReportVersion(response);

    protected override void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next)
    {
        ReportVersion(response);
        next?.Invoke(message, response);
    }

    private void ReportVersion(HttpResponse response)
    {
        if (HeaderOf(response, "x-game-version") is { Length: > 0 } version)
            onVersionReceived(version);
    }
}
