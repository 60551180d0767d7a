namespace Pallmere.Game.Shop;

/// <summary>Sells one resource for diamonds in a few fixed packages.</summary>
public class ItemShopView : GameUiView
{
    private const float PurchaseDelayDuration = 0.2f;

    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public ItemShopCard[] Cards = [];

    public Key Type;

    /// <summary>
    /// Whether the shop sells the currency of the chest event. It is used instead of a type, because the currency changes with each event.
    /// </summary>
    public bool SellsChestEventCurrency;

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected override void OnOpeningView()
    {
        if (SellsChestEventCurrency)
            Type = ZoneInfoService.Player.ChestEvents.GetActiveEventCurrency();
        var packages = ZoneInfoService.Stage.ItemShop.GetPackages(Type);
        var amounts = packages.StackSize;
        var timeOut = GetOfferTimeOut();
        if (Cards.Length != amounts.Count)
            PallmereCoreLogger.Warning($"Can display {Cards.Length} offers but {amounts.Count} are defined in gdd");
        Cards.ShowEach([.. amounts.Index()], (card, package) =>
            card.Initialize(package.Item, packages.HcCost[package.Index], () => BuyItem(package.Index, package.Item), Type, timeOut));
    }

    private DateTime GetOfferTimeOut() =>
        ZoneInfoService.Player.ChestEvents is var chests && chests.HasActiveEvent() && chests.GetActiveEventCurrency() == Type
            ? chests.GetActiveEvent().EndTime
            : default;

    /// <summary>The goods are only shown when the HUD is visible again, because their counter is there.</summary>
    private void BuyItem(int packageIndex, int amount)
    {
        CloseView();
        TimedTaskService.AddTask(PurchaseDelayDuration, _ =>
        {
            var before = GetStock();
            MessageHub.Publish(new ZoneBuyItemShopPackageAction { PackageIndex = packageIndex, Type = Type });
            if (GetStock() > before)
                MessageHub.Publish(new ResourcesDroppedEvent(Type, amount));
        });
    }

    private int GetStock() => ZoneInfoService.Player.Items.GetAmount(Type, Now);
}
