using System.Text;
using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

/// <summary>Sends the password of a protected server. Without a user it adds nothing.</summary>
public sealed class BasicAuthNetworkHttpDecorator(ICoreNetworkHttp inner, string? user, string? password) : NetworkHttpDecorator(inner)
{
    public const string Header = "Authorization";

    public static List<string> GetBasicAuthHeaderValue(string? user, string? password) =>
        ["Basic " + Convert.ToBase64String(Encoding.ASCII.GetBytes($"{user}:{password}"))];

    protected override Headers? Prepare(Headers? headers) =>
        string.IsNullOrEmpty(user) ? headers : With(headers, Header, GetBasicAuthHeaderValue(user, password));
}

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

/// <summary>Sends the session's token, and replaces it if an answer contains a new one.</summary>
public sealed class AuthenticationTokenNetworkHttpDecorator(ICoreNetworkHttp inner, INetworkInfoService networkInfo)
    : NetworkHttpDecorator(inner)
{
    public const string Header = "X-AUTH-TOKEN";

    public string? AuthenticationData { get; set; }

    public List<string> GetAuthHeaderValue() => [AuthenticationData ?? ""];

    protected override Headers? Prepare(Headers? headers) =>
        AuthenticationData == null ? headers : With(headers, Header, GetAuthHeaderValue());

    protected override void OnSuccess(HttpResponse response)
    {
        networkInfo.UpdateLastHttpResponseTime();

        // Without a session there is no token to replace.
        if (AuthenticationData != null && HeaderOf(response, Header) is { } token)
            AuthenticationData = token;
    }
}

/// <summary>Sends the version of the game, and reports if the server refuses it.</summary>
public sealed class CoreVersionFilterNetworkHttpDecorator(ICoreNetworkHttp inner, Action versionErrorReceived) : NetworkHttpDecorator(inner)
{
    public const int VersionRefused = 418;

    protected override Headers? Prepare(Headers? headers) => With(headers, "X-ClientVersion", [ApplicationHelper.Version]);

    protected override void OnFailure(string message, HttpResponse response, string url, HttpErrorCallback? next)
    {
        if (response.StatusCode == VersionRefused)
            versionErrorReceived();
        next?.Invoke(message, response);
    }
}
