namespace Pallmere.Backend.Payment;

/// <summary>
/// The purchases that the mock store has sold and the game hasn't consumed yet. They contain tokens of the backend, so they are kept in the
/// secure store.
/// </summary>
public sealed class MockPurchaseCache(IObfuscateDataService store)
{
    private const string PurchasePrefix = "mock-purchase-";
    private const string PurchaseKeys = "mock-purchase-keys";
    private const string PendingIds = "mock-pending-purchases";

    private string _account = "";

    public List<string> PendingPurchases => ReadList(PendingIds);

    /// <summary>
    /// Chooses the account whose purchases are read and written from now on. Older versions kept those of all accounts together, and they
    /// go to the first account that connects.
    /// </summary>
    public void UseAccount(string account)
    {
        _account = "";
        var shared = PendingPurchases.Select(Get).OfType<PaymentPurchase>().ToList();
        _account = "@" + account;
        shared.ForEach(Add);
        shared.ForEach(MarkPending);
        // They are removed last, so that none is lost if the program ends in between.
        _account = "";
        shared.ForEach(Remove);
        _account = "@" + account;
    }

    public PaymentPurchase? Get(string productId) =>
        store.TryLoad(KeyOf(productId), out var json) ? PaymentJsonSettings.Read<PaymentPurchase>(json) : null;

    public void Add(PaymentPurchase purchase)
    {
        var key = KeyOf(purchase.ProductIdentifier);
        store.Save(key, PaymentJsonSettings.ToJson(purchase));
        WriteList(PurchaseKeys, ReadList(PurchaseKeys).Union([key]));
    }

    public void MarkPending(PaymentPurchase purchase) => WriteList(PendingIds, PendingPurchases.Union([purchase.ProductIdentifier]));

    public void Remove(PaymentPurchase purchase)
    {
        var key = KeyOf(purchase.ProductIdentifier);
        WriteList(PendingIds, PendingPurchases.Except([purchase.ProductIdentifier]));
        store.Delete(key);
        WriteList(PurchaseKeys, ReadList(PurchaseKeys).Except([key]));
    }

    public void DeleteAll()
    {
        foreach (var key in ReadList(PurchaseKeys).Concat([PurchaseKeys + _account, PendingIds + _account]))
            store.Delete(key);
    }

    private string KeyOf(string productId) => PurchasePrefix + productId + _account;

    private List<string> ReadList(string key) =>
        store.TryLoad(key + _account, out var text) ? [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries)] : [];

    private void WriteList(string key, IEnumerable<string> entries) => store.Save(key + _account, string.Join(',', entries));
}
