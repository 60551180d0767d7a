namespace Pallmere.Game.Shop;

/// <summary>
/// The base class of screens that show the campaigns' content for the current display point. The screen closes if there is none.
/// </summary>
public abstract class CampaignView<TModel> : GameUiView
    where TModel : class, IContentModel
{
    [Install] public ICRMServiceWrapper CRMServiceWrapper = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITickProvider TickProvider = null!;

    private TimedTask _timeoutTask;

    protected TModel Content { get; private set; } = null!;

    protected string DisplayPoint { get; private set; } = "";

    protected abstract void Show();

    protected sealed override void OnOpeningView()
    {
        DisplayPoint = CRMServiceWrapper.CurrentDisplayPoint;
        Content = (CRMServiceWrapper.GetContentForDisplayPoint(DisplayPoint) as TModel)!;
        Visible = Content != null;
        if (Content == null)
            AtEndOfFrame(CloseView);
        else
            Show();
    }

    protected override void OnClosingView()
    {
        TimedTaskService.RemoveTask(ref _timeoutTask);
        MessageHub.UnsubscribeAll(this);
    }

    protected void AtEndOfFrame(Action action) => TickProvider.TriggerDelayed(() =>
    {
        if (this.IsAlive() && IsOpen)
            action();
    }, SubscriptionOrigin.Zone);

    /// <summary>Starts a timeout, which ends when the screen closes.</summary>
    protected void StartTimeout(float seconds, Action expired) => _timeoutTask = TimedTaskService.AddTask(seconds, _ => expired());

    protected void RequestOffers() => MessageHub.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: true));

    protected void ExecuteAndClose(CtaContentVO? callToAction)
    {
        CRMServiceWrapper.ExecuteAction(Content.TargetId, callToAction);
        CloseView();
    }

    protected void Decline()
    {
        if (Content != null)
            CRMServiceWrapper.DeclineCRMOffer(Content, DisplayPoint);
        CloseView();
    }
}

/// <summary>
/// Shows a picture that the player can click. If it leads to the shop, it first waits a moment for the offers that the server creates for
/// it.
/// </summary>
public sealed class CRMInterstitialView : CampaignView<InterstitialModel>
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button CloseButtonBackground = null!;
    [UiRef] public Button ActionButton = null!;
    [UiRef] public Image RawImage = null!;
    [UiRef] public SceneObject DialogPanel = null!;
    [UiRef] public SceneObject LoadingCircle = null!;

    public int ShopUpdateTimeoutSeconds = 2;

    private bool _shopUpdateReceived;
    private bool _isWaiting;

    private PiggyBank? Bank => CrmCtaConstants.PiggyBankOf(Content.CallToAction);

    private bool IsShopReady => Bank is { } bank
        ? ShopServiceWrapper.IsActive && bank.IsOnSale(InfoService.Player, ShopServiceWrapper.ShopModel, TimeService.GetDateTimeNow())
        : _shopUpdateReceived;

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(Decline);
        CloseButtonBackground.Clicked.Add(Decline);
        ActionButton.Clicked.Add(OnActionButtonClicked);
    }

    protected override void Show()
    {
        RawImage.Sprite = Content.Image.Image;
        _shopUpdateReceived = false;
        CRMServiceWrapper.Open(Content, DisplayPoint);
        SetWaiting(false);
        MessageHub.Subscribe<ShopReceivedBackendOffers>(OnShopReceivedBackendOffers, this);
        MessageHub.Subscribe<ZoneEnergyPiggyBankActivatedEvent>(OnPiggyBankActivated, this);
    }

    private void SetWaiting(bool isWaiting)
    {
        _isWaiting = isWaiting;
        DialogPanel.ActiveSelf = !isWaiting;
        LoadingCircle.ActiveSelf = isWaiting;
        CloseButton.Interactable = CloseButtonBackground.Interactable = ActionButton.Interactable = !isWaiting;
    }

    private void OnActionButtonClicked()
    {
        SetWaiting(true);
        CRMServiceWrapper.AcceptCRMOffer(Content, DisplayPoint);
        var needsShop = CrmCtaConstants.IsCtaCashShopRelated(Content.CallToAction);
        if (!needsShop)
            CRMServiceWrapper.SchedulePendingActionsRequest();
        if (!needsShop || IsShopReady)
            ExecuteClosingAction();
        else
            StartTimeout(ShopUpdateTimeoutSeconds, ShowOfferNotReceived);
    }

    private void OnShopReceivedBackendOffers(ShopReceivedBackendOffers offers)
    {
        _shopUpdateReceived = true;
        if (_isWaiting && Bank == null)
            ExecuteClosingAction();
    }

    private void OnPiggyBankActivated(ZoneEnergyPiggyBankActivatedEvent activated)
    {
        if (_isWaiting && Bank == PiggyBank.Energy)
            ExecuteClosingAction();
    }

    /// <summary>A piggy bank that has started in the meantime opens by itself.</summary>
    private void ShowOfferNotReceived()
    {
        if (IsShopReady)
        {
            CloseView();
            return;
        }

        RequestOffers();
        ExecuteClosingAction();
    }

    private void ExecuteClosingAction() => ExecuteAndClose(Content.CallToAction);
}

/// <summary>
/// Carries out a call to action as soon as possible, without showing anything. A call to action for the shop requests new offers once,
/// waits for them, and gives up after a while.
/// </summary>
public sealed class CRMHiddenContentView : CampaignView<HiddenModel>
{
    private const float RequestBackendOffersAfterXSecs = 2;
    private const float MaxWaitingTimeAfterManualOfferRequest = 3;

    [UiRef] public Button CloseButton = null!;
    [UiRef] public SceneObject LoadingCircle = null!;
    [UiRef] public SceneObject Background = null!;

    protected override void OnLoaded() => CloseButton.Clicked.Add(CloseView);

    protected override void Show()
    {
        var needsShop = CrmCtaConstants.IsCtaCashShopRelated(Content.CallToAction);
        CRMServiceWrapper.Open(Content, DisplayPoint);
        Background.ActiveSelf = LoadingCircle.ActiveSelf = needsShop;
        CloseButton.Interactable = !needsShop;
        if (!needsShop)
        {
            AtEndOfFrame(ExecuteCtaAndCloseView);
            return;
        }

        MessageHub.Subscribe<ShopReceivedBackendOffers>(_ => ExecuteCtaAndCloseView(), this);
        StartTimeout(RequestBackendOffersAfterXSecs, OnNoBackendOffersReceivedInTime);
    }

    private void OnNoBackendOffersReceivedInTime()
    {
        CloseButton.Interactable = true;
        StartTimeout(MaxWaitingTimeAfterManualOfferRequest, CloseView);
        RequestOffers();
    }

    private void ExecuteCtaAndCloseView() => ExecuteAndClose(Content.CallToAction);
}

/// <summary>
/// Shows a screen whose texts, pictures and buttons are defined by the campaign. Each of its buttons accepts the campaign.
/// </summary>
public sealed class CRMDynamicScreen : CampaignView<ScreenModel>
{
    [UiRef] public CRMScreenElementBase[] Elements = null!;
    [UiRef] public Button CloseButton = null!;

    protected override void OnLoaded() => CloseButton.Clicked.Add(Decline);

    protected override void Show()
    {
        CRMServiceWrapper.LoadDataIntoScreenElements(Elements, Content.ValueObject);
        // The call to action must come first, because closing the screen would let the HUD choose another one.
        foreach (var clicked in Elements.OfType<CrmScreenButtonElement>().Select(element => element.ButtonWidget.Clicked))
        {
            clicked.Remove(AcceptOfferButtonClicked);
            clicked.Add(AcceptOfferButtonClicked);
        }
    }

    private void AcceptOfferButtonClicked()
    {
        CRMServiceWrapper.AcceptCRMOffer(Content, DisplayPoint);
        CloseView();
    }
}
