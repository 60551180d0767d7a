namespace Pallmere.Game.Server;

/// <summary>The markets of the game. Each is a master server for a group of countries, and is identified by the name of its id.</summary>
public static class ServerDefinitions
{
    // The countries of the Americas and Oceania.
    private static readonly HashSet<string> CountriesOfUn = new(
        ("sb ec tc gf gd vi tk bb bm ki bl kn bo to gl pn ai pm cr sr lc us vc nr nu ve sv ag cw vg pg gt bv mx tv pf gu cu bq uy pe ht tt "
        + "gs bs ws gp cx br nz sx ky pa mp mq cc ms nc bz gy au ca vu py wf aw pw mh nf ni ar fk as ck fj pr fm jm um do co cl hn dm hm mf")
        .Split(' '),
        StringComparer.OrdinalIgnoreCase);

    public enum ServerId
    {
        Invalid, Offline, Localhost, Xa, Xb, Xc, Xd, Xe, Xg, Xh, Xk, Xx, Ya, Yb, Yc, Yd, Yf, Yy, Un, Eu,
    }

    public enum ServerGroup
    {
        Staging,
        Testing,
        Production,
    }

    public readonly record struct Server(ServerId Id, string Url, string DisplayText, ServerGroup Group);

    public static IReadOnlyDictionary<ServerId, Server> Servers { get; private set; } = WithOffline([]);

    /// <summary>Sets the markets, which come from the settings of the installation.</summary>
    public static void SetMarkets(IEnumerable<Server> markets) => Servers = WithOffline(markets);

    public static IReadOnlyList<Server> GetServers(params ServerGroup[] groups) =>
        [.. Servers.Values.Where(server => groups.Contains(server.Group))];

    public static Server? FindServerByMarketId(string? marketId) =>
        Find(server => server.Id.ToString().Equals(marketId, StringComparison.OrdinalIgnoreCase));

    public static ServerId FindServerIdByMasterUrl(string? url) => Find(server => server.Url == url)?.Id ?? ServerId.Invalid;

    /// <summary>Returns the address of a market, or an empty text for an unknown market.</summary>
    public static string GetMasterUrlFromMarketId(string? marketId) => FindServerByMarketId(marketId)?.Url ?? "";

    public static Server DetermineMarket(string countryCode) => Servers[CountriesOfUn.Contains(countryCode) ? ServerId.Un : ServerId.Eu];

    public static string GetMasterUrlFromPlayerRegion(string countryCode) => DetermineMarket(countryCode).Url;

    private static Dictionary<ServerId, Server> WithOffline(IEnumerable<Server> markets) => markets
        .Prepend(new Server(ServerId.Offline, "", "Offline", ServerGroup.Testing))
        .DistinctBy(server => server.Id)
        .ToDictionary(server => server.Id);

    private static Server? Find(Func<Server, bool> matches) => Servers.Values.Where(matches).Cast<Server?>().FirstOrDefault();
}
