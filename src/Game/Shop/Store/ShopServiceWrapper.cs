using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Game.Shop;

public sealed class ShopServiceState : IServiceData
{
    public bool ShopOpenRequested;

    /// <summary>Whether a screen has requested new offers and is waiting for them.</summary>
    public bool WaitForShopOfferResponse;

    public bool FetchProductsAfterOffers;

    /// <summary>Whether the store may still complete payments. After a start it isn't known yet.</summary>
    public bool HasOpenPayments = true;

    /// <summary>How many payments the store has completed after the player had gone on.</summary>
    public int PaymentsCompletedLater;

    /// <summary>The offers for which prices were requested last.</summary>
    public IReadOnlyList<ShopOffer>? AskedOffers;
}

/// <summary>Keeps the store connected, adds its prices to the server's offers, and publishes its reports as messages.</summary>
public sealed partial class ShopServiceWrapper : ChartService<ShopServiceState>, IShopServiceWrapper, IShopCallbacks, IShopCallbacksExtended
{
    private const float ReconnectDuration = 5;
    private const float OpenPaymentsPause = 10;
    private const int DefaultTimeoutInMS = 45000;

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IShopZoneService ShopZoneService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    private readonly IStateChartEvent _initializeFailed = StateChartFactory.CreateEvent("ShopInitializeFailedEvent");
    private readonly IStateChartEvent _connectFailed = StateChartFactory.CreateEvent("ShopConnectFailedEvent");
    private readonly IStateChartEvent _open = StateChartFactory.CreateEvent("ShopOpen");
    private readonly IStateChartEvent _openFailed = StateChartFactory.CreateEvent("ShopOpenFailedEvent");
    private readonly IStateChartEvent _fetchProductsFailed = StateChartFactory.CreateEvent("ShopFetchProductsFailed");
    private readonly IStateChartEvent _openPaymentsAnswered = StateChartFactory.CreateEvent("OpenPaymentsAnswered");
    private readonly IStateChartEvent _close = StateChartFactory.CreateEvent("ShopClose");
    private readonly ShopModel _noOffers = new();

    // The model and the connection are kept when the game restarts. The store is then only connected again.
    private ShopModel _shopModel = new();

    /// <summary>Whether the offers that came last differ from those before.</summary>
    private bool _hasNewOffers;
    private int? _customer;
    private IShopService? _shopService;

    public required UiViewType LoadingOverlayViewType { get; init; }

    public required UiViewType CashShopView { get; init; }

    public required UiViewType CashShopDetailView { get; init; }

    public ShopModel ShopModel => IsActive ? _shopModel : _noOffers;

    public bool IsConnected => IsActive && _shopService is { IsConnected: true };

    public bool IsResolvingPendingPurchases => IsActive && _shopService is { IsResolvingPendingPurchases: true };

    public bool IsBuying => IsActive && Store.CurrentState is ShopStates.Buying or ShopStates.ContinueInstantBuy;

    private IShopService Store => _shopService!;

    public void OpenShop()
    {
        if (!IsActive)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Payment, "You are playing in debug mode - Shop is NOT initialized!");
            return;
        }

        State.ShopOpenRequested = true;
        Fire(_open);
    }

    public void CloseShop()
    {
        if (!IsActive)
            return;
        State.ShopOpenRequested = false;
        Fire(_close);
    }

    public void DisconnectFromShop() => Store.Disconnect();

    protected override void StartService()
    {
        // The offers of one account must not be shown to the next.
        if (_customer != NetworkService.SessionInfo?.AccountId)
            _shopModel = new ShopModel();
        _customer = NetworkService.SessionInfo?.AccountId;
        base.StartService();
        MessageHub.Subscribe<RequestShopOffersAction>(
            request => State.WaitForShopOfferResponse |= request.IsBlockingShopUiUntilResponse, this);
        MessageHub.Subscribe<ShopReceivedBackendOffers>(_ => State.WaitForShopOfferResponse = false, this);
        MessageHub.Subscribe<CashShopPurchaseZoneConfirmationTimeout>(
            _ => SystemPopupService.OpenNoticePopup("HCShop.GoodsComeLater"), this);
        MessageHub.Subscribe<ZonePassPaidAheadEvent>(_ => SystemPopupService.OpenNoticePopup("HCShop.PassPaidAhead"), this);
    }

    protected override void StopService()
    {
        Breadcrumb($"Stopping ShopService. Payment Core Service state: {Store.CurrentState}");
        if (Store.CurrentState is ShopStates.Connecting or ShopStates.Connected or ShopStates.Opened or ShopStates.RequestingProducts
            or ShopStates.ResolvingPending)
        {
            Store.Disconnect();
        }

        Store.Callbacks = null;
        // A store that is left during a purchase would never accept the connection of the next start.
        if (Store.CurrentState > ShopStates.Connecting)
            _shopService = null;
        base.StopService();
    }

    private void Breadcrumb(string text) => CrashtrackingLogService.Log(text);

    private void InitializeShop()
    {
        _shopService = new ShopService(new PaymentService(), CoroutineService, shouldResolveExternalProducts: false);
        Store.RegisterProvider(new ProviderWrapperAndroid(AndroidProviderNames.GooglePlay));
        Store.Initialize(this, NetworkService.CreateNetworkHttp());
    }

    private void ConnectToShop()
    {
        Breadcrumb("Connecting to shop");
        if (NetworkService.SessionInfo is not { } session)
        {
            Fire(_connectFailed);
            return;
        }

        var device = new DeviceInfoService().ReadDeviceInfo();
        Breadcrumb($"Got device: {device.GetType()} and session: {session.GetType()}");
        var configuration = new PaymentConfiguration
        {
            // The test store is the only one on every market, and it sells nothing in production.
            Environment = PaymentEnvironment.Staging,
            GameName = session.GameId, Market = session.MarketId, WorldId = $"{session.MarketId}{session.WorldId}",
            PlayerId = session.AccountId,
            UserAgent = device.UserAgent, Device = device.MakeModel, TimeoutInMs = DefaultTimeoutInMS,
            SessionId = session.SessionId, SessionUrl = session.Url,
        };
        Breadcrumb("Connecting to Shop");
        Store.Connect(configuration, AskForAllProducts());
    }

    private void UpdateProducts()
    {
        Breadcrumb("Update Products");
        State.FetchProductsAfterOffers = true;
        if (!Store.IsRequestingProducts && !Store.UpdateAvailableProductIdList(AskForAllProducts()))
            Fire(_fetchProductsFailed);
    }

    private Dictionary<PaymentProviderTag, List<string>> AskForAllProducts()
    {
        State.AskedOffers = _shopModel.ShopOffers;
        return _shopModel.GetProviderProductDictionary(Store);
    }

    /// <summary>
    /// Returns whether products are missing. If the store was asked for an offer's price and gave none, there won't be one later either.
    /// </summary>
    private bool LacksProducts() =>
        _shopModel.ShopOffers.Any(offer => offer.PaymentProduct == null) && _pricedOffers != _shopModel.ShopOffers;
}
