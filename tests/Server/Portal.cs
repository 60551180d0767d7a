/*
 * Keeps the accounts in memory and answers the requests that create, prove or change them. Apart
 * from direct-play, which creates its account, the paths go through the private Map, which finds
 * the account by the network and token in the body before it calls the handler. Play then stores a
 * new session ID in the account, and GameServer.MapGame looks up later requests by that ID. The
 * handlers run under the server's lock, so they change accounts without locking themselves.
 */
namespace Pallmere.TestServer;

/// <summary>
/// Manages accounts: registration, login and changes. A client that uses the name of the machine instead of its address is on another
/// market.
/// </summary>
public sealed class Portal
{
    public const string BasePath = "/core/api";

    private readonly LoopbackServer _server;
    /// <summary>
    /// Counts logins over all accounts. It numbers both session IDs and device tokens, so neither
    /// repeats.
    /// </summary>
    private int _sessions;

    internal Portal(LoopbackServer server)
    {
        _server = server;
        server.Map($"{BasePath}/account/direct-play", request => Play(AddAccount(), request, isNew: true));
        Map("play", (account, request) => Play(account, request, isNew: false), tokenKey: "token");
        Map("social/connect", Connect);
        // The result of Remove is ignored, so the answer is the same whether or not the network
        // was linked.
        Map("social/disconnect", (account, request) => Done(() => account.Networks.Remove(request.Text("networkToRemove")!)));
        Map("portal/update",
            (account, request) => Update(account, request.Text("email"), request.Text("password"), request.Text("username")));
        Map("portal/register-for-browser", (account, request) => Update(account, request.Text("email"), request.Text("password"), null));
        // A request without oldPassword passes the check, because it is then compared with the
        // account's own password.
        Map("portal/change-password", (account, request) =>
            WithPassword(account, request.Text("oldPassword") ?? account.Password, () => account.Password = request.Text("newPassword")!));
        // This stores the wish only. Email keeps its value, and get-email-change-state reports
        // ACTIVE from then on.
        Map("portal/request-email-change", (account, request) =>
            WithPassword(account, request.Text("password"), () => account.RequestedEmail = request.Text("newEmail")));
        Map("portal/get-email-change-state", (account, _) => EmailChangeState(account));
        Map("consent/update", (account, request) => Done(() => account.Consent = request.Text("transparencyAndConsent")));
        Map("client-attribute/save", (account, request) => Done(() => account.Attributes[request.Text("name")!] = request.Text("value")!));
    }

    public List<Account> Accounts { get; } = [];

    /// <summary>Returns the description of an account in a conflict between two accounts.</summary>
    public Func<Account, string> Summarize { get; set; } = static account => account.Name;

    public Account AddAccount() => _server.Locked(() =>
    {
        // Numbers start at 1 and follow the order of creation, so the account at index 0 has
        // number 1.
        Accounts.Add(new Account(Accounts.Count + 1));
        return Accounts[^1];
    });

    /// <summary>
    /// Adds the error to the given body, so that a refusal can carry more fields, such as the two
    /// worlds of a conflict.
    /// </summary>
    private static Answer Error(int status, string error, JsonObject? body = null)
    {
        body ??= [];
        (body["error"], body["errorText"]) = (error, $"Refused: {error}");
        return Answer.Text(status, body.ToJsonString());
    }

    private static Answer Done(Action change)
    {
        change();
        return Answer.Ok(new JsonObject());
    }

    /// <summary>
    /// The change runs only if the password matches. Otherwise the account stays as it is and the
    /// answer is 401.
    /// </summary>
    private static Answer WithPassword(Account account, string? password, Action change) =>
        password == account.Password ? Done(change) : Error(401, "CREDENTIALS_INVALID");

    /// <summary>
    /// Keeps the first letter and the part after the last "@", with "***@" between them. The
    /// address must not be empty, because its first letter is read.
    /// </summary>
    private static string? Anonymize(string? email) => email == null ? null : $"{email[0]}***@{email.Split('@')[^1]}";

    private JsonArray Worlds(Account account) => [new JsonObject { ["worldId"] = 1, ["text"] = Summarize(account) }];

    private static Answer EmailChangeState(Account account) => Answer.Ok(new JsonObject
    {
        ["state"] = account.RequestedEmail == null ? "NONE" : "ACTIVE",
        ["oldAnonymizedEmail"] = Anonymize(account.Email),
        ["newAnonymizedEmail"] = Anonymize(account.RequestedEmail),
        ["processTimeoutDate"] = null,
    });

    /// <summary>
    /// Tells whether a token belongs to an account. Names and emails are joined with the password
    /// by a colon, such as "Farmer:secret". Without the null check for EMAIL, an account that has
    /// no email would accept ":secret". Other networks are looked up among those linked by Connect.
    /// </summary>
    private static bool Proves(Account account, string network, string token) => network switch
    {
        "MASTER_TOKEN" => token == account.MasterToken,
        "DEVICE_TOKEN" => token == account.DeviceToken,
        "RECOVER_TOKEN" => token == account.RecoveryToken,
        "TARVOSK_PORTAL" or "USERNAME_OR_EMAIL" => token == $"{account.Name}:{account.Password}" || Proves(account, "EMAIL", token),
        "EMAIL" => account.Email != null && token == $"{account.Email}:{account.Password}",
        _ => account.Networks.GetValueOrDefault(network) == token,
    };

    /// <summary>
    /// Refuses before the handler runs: 401 if no account fits the token, 403 if it is banned. The
    /// ban details are cloned because a JSON node can have only one parent, so a second refusal
    /// would otherwise throw.
    /// </summary>
    private void Map(string path, Func<Account, Request, Answer> handler, string tokenKey = "authToken") => _server.Map(
        $"{BasePath}/account/{path}",
        request => Find(request.Text("network")!, request.Text(tokenKey)!) switch
        {
            null => Error(401, "CREDENTIALS_INVALID"),
            { IsBanned: true } banned => Error(403, "ACCOUNT_BANNED", new() { ["additionalData"] = banned.BanDetails?.DeepClone() }),
            var account => handler(account, request),
        });

    private Account? Find(string network, string token) => Accounts.Find(account => Proves(account, network, token));

    private Answer Play(Account account, Request request, bool isNew)
    {
        // This replaces the previous session, so game requests that still send the old ID get 401.
        account.SessionId = $"session-{++_sessions}";
        // The field is required. Without it the cast throws, and the server answers 500 and notes
        // a complaint.
        var wantsDeviceToken = (bool)request.Json["createDeviceToken"]!;
        // A new device token replaces the old one. Without the wish the old one stays valid, but
        // the answer doesn't contain it. If the third login is the first to ask, the token is
        // device-3.
        if (wantsDeviceToken)
            account.DeviceToken = $"device-{_sessions}";

        return Answer.Ok(new JsonObject
        {
            ["gameId"] = "plm",
            ["marketId"] = request.Headers["Host"].StartsWith("localhost") ? "eu" : "zz",
            ["worldId"] = 1,
            ["accountId"] = account.Id,
            ["name"] = account.Name,
            ["password"] = isNew ? account.Password : null,
            ["guest"] = account.Email == null,
            ["firstLogin"] = isNew,
            ["url"] = _server.Address,
            ["sessionId"] = account.SessionId,
            ["masterLoginToken"] = account.MasterToken,
            ["deviceToken"] = wantsDeviceToken ? account.DeviceToken : null,
            ["socialLogins"] = new JsonArray([.. account.Networks.Keys.Select(network => JsonValue.Create(network))]),
            ["anonymizedMail"] = Anonymize(account.Email),
            ["transparencyAndConsent"] = account.Consent,
            ["privacySettings"] = new JsonObject { ["acceptedAdjustEvents"] = account.AllowsMarketing },
            ["clientAttributes"] = new JsonObject(account.Attributes.Select(pair => KeyValuePair.Create(pair.Key, (JsonNode?)pair.Value))),
        });
    }

    private Answer Connect(Account account, Request request)
    {
        var network = request.Text("newNetwork")!;
        var token = request.Text("newAuthToken")!;
        // A login that already proves another account is a conflict, and nothing changes. If it
        // proves this account or none, it is linked and replaces an earlier token for that
        // network.
        return Find(network, token) is { } other && other != account
            ? Error(409, "ACCOUNT_CONFLICT",
                new() { ["existingAccountWorldDetails"] = Worlds(account), ["newAccountWorldDetails"] = Worlds(other) })
            : Done(() => account.Networks[network] = token);
    }

    /// <summary>
    /// Null leaves a value unchanged. The email is compared only if one is given, because accounts
    /// without an email would otherwise all collide. Nothing is changed if another account has the
    /// name or email.
    /// </summary>
    private Answer Update(Account account, string? email, string? password, string? name) =>
        Accounts.Exists(other => other != account && (other.Name == name || (email != null && other.Email == email)))
            ? Error(400, "NEW_CREDENTIALS_INVALID")
            : Done(() => (account.Email, account.Password, account.Name) =
                (email ?? account.Email, password ?? account.Password, name ?? account.Name));
}
