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

    public List<string> PendingPurchases => ReadList(PendingIds);

    public PaymentPurchase? Get(string productId) =>
        store.TryLoad(PurchasePrefix + productId, out var json) ? PaymentJsonSettings.Read<PaymentPurchase>(json) : null;

    public void Add(PaymentPurchase purchase)
    {
        store.Save(KeyOf(purchase), PaymentJsonSettings.ToJson(purchase));
        WriteList(PurchaseKeys, ReadList(PurchaseKeys).Union([KeyOf(purchase)]));
    }

    public void MarkPending(PaymentPurchase purchase) => WriteList(PendingIds, PendingPurchases.Union([purchase.ProductIdentifier]));

    public void Remove(PaymentPurchase purchase)
    {
        WriteList(PendingIds, PendingPurchases.Except([purchase.ProductIdentifier]));
        store.Delete(KeyOf(purchase));
        WriteList(PurchaseKeys, ReadList(PurchaseKeys).Except([KeyOf(purchase)]));
    }

    public void DeleteAll()
    {
        foreach (var key in ReadList(PurchaseKeys).Concat([PurchaseKeys, PendingIds]))
            store.Delete(key);
    }

    private static string KeyOf(PaymentPurchase purchase) => PurchasePrefix + purchase.ProductIdentifier;

    private List<string> ReadList(string key) => store.TryLoad(key, out var text) ? [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries)] : [];

    private void WriteList(string key, IEnumerable<string> entries) => store.Save(key, string.Join(',', entries));
}
