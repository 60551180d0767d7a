using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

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
