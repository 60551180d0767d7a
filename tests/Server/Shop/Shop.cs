namespace Pallmere.TestServer;

/// <summary>The offers, and the goods for payments that the payment backend has confirmed.</summary>
public sealed class Shop
{
    public const string OffersPath = "/pallmere/shop/getShopOffers";

    private readonly GameServer _server;
    private readonly List<(int PlayerId, string SaleOrOffer)> _bought = [];

    internal Shop(GameServer server)
    {
        _server = server;
        Payments = new PaymentBackend(server, signature => Offers.Exists(offer => offer.Signature == signature), Grant);
        server.MapGame(OffersPath, (farm, _) => ListOffers(farm.Account));
    }

    public PaymentBackend Payments { get; }

    /// <summary>The offers. Those that have ended or are sold out aren't sent.</summary>
    public List<Offer> Offers { get; } = [.. Offer.Diamonds, .. Offer.Bundles, .. Offer.GoldenPasses];

    public bool NeverGrants { get; set; }

    public bool SendsEndedOffers { get; set; }

    /// <summary>Whether the server sends the goods by itself. Otherwise the game has to ask for them.</summary>
    public bool PushesGrants { get; set; }

    /// <summary>Adds offers and tells the connected game.</summary>
    public void Add(params Offer[] offers) => _server.Locked(() =>
    {
        Offers.AddRange(offers);
        _server.Portal.Accounts.ForEach(account => _server.Push(account, "ShopOffersChangedPush"));
    });

    private Answer ListOffers(Account account)
    {
        var now = _server.World.Clock();
        var running = Offers.Where(offer => (SendsEndedOffers || !(offer.EndsAt <= now)) && !(Bought(offer) >= offer.Limit));
        return Answer.Ok(new JsonArray([.. running.Select(offer => offer.ToJson(Bought(offer), now))]));

        int Bought(Offer offer) => _bought.Count(purchase => purchase == (account.Id, offer.Sale ?? offer.Id));
    }

    private void Grant(PaymentBackend.Session session)
    {
        if (NeverGrants)
            return;
        var offer = Offers.Single(offer => offer.Signature == session.Signature);
        var farm = _server.World.FarmOf(_server.Portal.Accounts.Single(account => account.Id == session.PlayerId));
        _bought.Add((session.PlayerId, offer.Sale ?? offer.Id));
        if (offer.Unlocks != null)
            farm.AddPending(offer.Unlocks(), PushesGrants);
        if (offer.Rewards.Length > 0)
        {
            var rewards = offer.Rewards.Select(reward => new ZoneIntData(reward.Good, reward.Amount));
            farm.AddPending(new ZoneApplyPurchaseAction { OfferId = offer.Id, Rewards = [.. rewards] }, PushesGrants);
        }
    }
}
