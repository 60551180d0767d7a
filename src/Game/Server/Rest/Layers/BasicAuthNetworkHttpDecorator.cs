/*
 * Adds an HTTP Basic login to the headers of each request, while a null or empty user leaves them
 * as they are.
 */
using System.Text;
using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

/// <summary>Sends the password of a protected server. Without a user it adds nothing.</summary>
public sealed class BasicAuthNetworkHttpDecorator(ICoreNetworkHttp inner, string? user, string? password) : NetworkHttpDecorator(inner)
{
    public const string Header = "Authorization";

    /// <summary>
    /// User "a" with password "b" gives "a:b", hence "Basic YTpi". ASCII encoding turns other
    /// characters into "?".
    /// </summary>
    public static List<string> GetBasicAuthHeaderValue(string? user, string? password) =>
        ["Basic " + Convert.ToBase64String(Encoding.ASCII.GetBytes($"{user}:{password}"))];

    protected override Headers? Prepare(Headers? headers) =>
        string.IsNullOrEmpty(user) ? headers : With(headers, Header, GetBasicAuthHeaderValue(user, password));
}
