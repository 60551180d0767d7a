/*
 * Takes a payment from an opened session to the granted goods. A session is opened with an offer's
 * signature, and the answer contains its id and token. The result is then reported either at the
 * session's own path or by the provider's notification. Both go through Settle, which checks the
 * token and calls grant when an open session becomes done.
 */
namespace Pallmere.TestServer;

/// <summary>The server to which a store reports payments, and the web shop for builds without a store.</summary>
public sealed class PaymentBackend
{
    public const string SessionsPath = "/api/sessions";
    public const string NotificationPath = "/provider/notifications/mock";

    // The path has two slashes, because the game adds one too many after the server's address.
    public const string ProductsPath = "//core/api/payment/products";
    public const string WebShopPath = "//core/api/payment/create-browser-shop-url";

    /// <param name="grant">Called once for each session, however often its payment is reported.</param>
    public PaymentBackend(LoopbackServer server, Func<string, bool> isSigned, Action<Session> grant)
    {
        server.Map(SessionsPath, request =>
        {
            if (request.Text("signature") is not { } signature || !isSigned(signature))
                return Answer.Text(403, "The offer isn't ours.");
            // Ids count up from 1 and stay unique only while nothing is removed from Sessions.
            var session = new Session(Sessions.Count + 1, (int)request.Json["playerId"]!, signature);
            Sessions.Add(session);
            var answer = request.Json;
            (answer["sessionId"], answer["token"], answer["status"]) = (session.Id, session.Token, session.Status);
            return Answer.Ok(answer);
        });
        server.Map(SessionsPath + "/*", request =>
            Settle(request, int.Parse(Path.GetFileName(request.Path), null), request.Text("status")!) ? Answer.Ok() : Answer.Text(403));
        server.Map(NotificationPath, request => Settle(request, (int)request.Json["sessionId"]!, "done") ? Answer.Ok() : Answer.Text(403));
        // Ids without the prefix are left out, and the price is the same for each id, whatever
        // number the id contains.
        server.Map(ProductsPath, request => Answer.Ok(new JsonArray(
        [
            .. request.Json.AsArray().Select(id => (string)id!).Where(id => id.StartsWith("plm_", StringComparison.Ordinal))
                .Select(id => new JsonObject { ["ProductIdentifier"] = id, ["PriceInCents"] = 199, ["LocalizedPrice"] = "1.99 €" }),
        ])));
        server.Map(WebShopPath, request =>
            Answer.Ok(new JsonObject { ["url"] = $"https://pallmere.example/shop?product={request.Text("productId")}" }));

        // Only an open session changes its status. After that, a report is accepted only if it
        // repeats the status: a second "done" returns true without granting again, and "done"
        // after another final status returns false.
        bool Settle(Request request, int id, string status)
        {
            // A request without the header is refused too, because null equals no token.
            if (Sessions.Find(
                session => session.Id == id && session.Token == request.Headers.GetValueOrDefault("TOKEN")) is not { } session)
            {
                return false;
            }

            if (session.Status != "open")
                return session.Status == status;
            session.Status = status;
            if (status == "done")
                grant(session);
            return true;
        }
    }

    public List<Session> Sessions { get; } = [];

    public sealed record Session(int Id, int PlayerId, string Signature)
    {
        public string Token => $"payment-token-{Id}";

        public string Status { get; internal set; } = "open";
    }
}
