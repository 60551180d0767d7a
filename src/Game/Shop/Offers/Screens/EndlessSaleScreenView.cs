namespace Pallmere.Game.Shop;

public readonly record struct EndlessSaleViewData(EntityId EntityId) : IUiData;

/// <summary>
/// Shows boxes on a conveyor belt, which are opened one after the other. They are free, cost goods of an event, or are bought in the store.
/// </summary>
public sealed class EndlessSaleScreenView : RepeatedPurchaseView<EndlessSaleShopOfferPurchaseServerConfirmationEvent>, IBackKeyHandler
{
    private const float BoxOpenAnimationDuration = 1;
    private const float CloseButtonInactiveTimeAfterPurchase = 5;
    private const int ActiveBox = 1;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public Animator ConveyorBeltAnimator = null!;
    [UiRef] public ZoneType3dUI Mailman3dModel = null!;

    /// <summary>The box that was opened last, the one that can be opened now, and the following ones.</summary>
    [UiRef] public EndlessSaleBoxView[] BoxViews = [];

    [UiRef] public TimerWithColor Timer = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public ZoneTypeImage CurrencyIcon = null!;
    [UiRef] public DropTargetProgress CurrencyPanelProgressDropTarget = null!;
    [UiRef] public Button GuidanceButton = null!;
    public Key Mailman;
    public float MinRemainingTimeRequiredForOfferPurchase = 30;
    public int MailManIdleActivity;
    public int MailManCheeringActivity = 30;

    private List<EndlessSaleRewardContent> _boxContents = [];
    private EntityId _saleId;
    private DateTime _offerEndTime;
    private Routine? _closeButtonInactive;

    public EndlessSaleBoxView ActiveBoxView => BoxViews[ActiveBox];

    private IZoneEndlessSaleInfo Sales => InfoService.Player.EndlessSaleInfo;

    private DateTime Now => TimeService.GetDateTimeNow();

    private EndlessSaleRewardContent Current => _boxContents[ActiveBox];

    private ShopOffer? CurrentOffer => ShopServiceWrapper.ShopModel.GetShopOfferByOfferId(Current.ShopOfferId);

    /// <summary>The offers of the paid boxes. The sale of an event has none.</summary>
    private List<ShopOffer> Offers =>
        Sales.HasShopOffer(_saleId) ? ShopServiceWrapper.ShopModel.GetAvailableShopOffersByPage(OfferType.EndlessSale) : [];

    public override void SetInitialData(IUiData? data)
    {
        _saleId = ((EndlessSaleViewData)data!).EntityId;
        _offerEndTime = Offers.FirstOrDefault()?.ExpireAt ?? Sales.GetEndTime(_saleId);
        CloseButton.Interactable = true;
        LoadingSpinner.ActiveSelf = false;
        Mailman3dModel.SetZoneTypeAndCategory(Mailman, AssetCategory.Ui3dPrefab);
        Timer.StopTimerUpdate();
        Timer.StartTimerUpdate(() => _offerEndTime - Now);
        SetCurrencyPanel();
        UpdateBoxContent();
        UpdateBoxViews(updateAnimationState: true);
        StartStateChart();
    }

    public void OnBackKey()
    {
        if (CloseButton.Interactable)
            CloseView();
    }

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(CloseView);
        ActiveBoxView.Button.CostButton.Clicked.Add(OnBoxClicked);
        GuidanceButton.Clicked.Add(() => OnGuidanceClicked(CurrencyIcon.ZoneType));
        Mailman3dModel.ModelLoadedCallback = () => Mailman3dModel.TriggerActivity(MailManIdleActivity);
    }

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<CashShopDisconnectedEvent>(_ => OnDisconnected(), this);
        MessageHub.Subscribe<CashShopPaymentProductsUpdatedEvent>(_ => UpdateBoxViews(updateAnimationState: false), this);
        MessageHub.Publish(new ScreenOpenEvent(nameof(ScreenType.MainHud), nameof(ScreenType.EndlessSaleScreen), TrackingEventScope.User));
    }

    protected override void OnClosed()
    {
        Timer.StopTimerUpdate();
        MessageHub.Publish(new ScreenCloseEvent(nameof(ScreenType.EndlessSaleScreen), TrackingEventScope.User));
    }

    protected override bool IsOfferAvailableInShop() => Sales.IsEndlessSaleActive(_saleId, Now) && Offers.Count > 0;

    protected override bool HasPendingPurchase() => Current.ShopOfferId is { } id && ShopZoneService.HasWaitingOfferZoneConfirmations(id);

    protected override void ShowWaiting() => LoadingSpinner.ActiveSelf = true;

    protected override void ShowBuyable() => LoadingSpinner.ActiveSelf = false;

    protected override void SendBuyOfferRequest()
    {
        ActiveBoxView.Button.Interactable = false;
        ShopServiceWrapper.Buy(CurrentOffer);
        ShowWaiting();
        _closeButtonInactive = StartRoutine(DisallowCloseButtonBriefly());
    }

    protected override bool OnPurchasedComplete(CashShopPurchaseCompleteEvent purchase) => purchase.OfferId == Current.ShopOfferId;

    protected override void OnBackendPurchaseConfirmation()
    {
        StopRoutine(_closeButtonInactive);
        CloseButton.Interactable = true;
        LoadingSpinner.ActiveSelf = false;
        StartRoutine(OpenBoxAndAdvanceConveyorBeltAnimation());
    }

    private void OnDisconnected()
    {
        if (!Sales.HasShopOffer(_saleId))
            return;
        CloseView();
        SystemPopupService.OpenNoticePopup("ui.GenericNotifications.lostConnectionErrorMessage");
    }

    private void SetCurrencyPanel()
    {
        var currency = Key.None;
        GuidanceButton.SceneObject.ActiveSelf = InfoService.GameDesign.ZoneEndlessSaleConfigs.TryGet(_saleId, out var config)
            && Sales.TryGetFirstEndlessSaleCostZoneType(config, out currency) && currency != Key.None;
        if (currency == Key.None)
            return;
        CurrencyIcon.ZoneType = currency;
        CurrencyPanelProgressDropTarget.Init<ZoneItemAddedOrRemovedEvent>(
            ZoneTypeNames.Group.None, currency, () => InfoService.Player.Items.GetAmount(currency, Now));
    }

    private void UpdateBoxContent() => _boxContents = Sales.GetNextXRewards(_saleId, BoxViews.Length);

    private void UpdateBoxViews(bool updateAnimationState)
    {
        foreach (var (index, box) in BoxViews.Index())
        {
            box.UpdateBoxContent(_boxContents[index]);
            if (updateAnimationState)
            {
                box.UpdateAnimationState(index < ActiveBox ? EndlessSaleBoxAnimationState.Opened
                    : index == ActiveBox ? EndlessSaleBoxAnimationState.Unlocked : EndlessSaleBoxAnimationState.Locked);
            }
        }
    }

    private void OnBoxClicked()
    {
        var isPaid = Current.ShopOfferId != null;
        var costs = Current.Costs?.FindAll(cost => cost != ZoneIntData.None) ?? [];
        if (isPaid && CurrentOffer?.PaymentProduct == null)
        {
            Tell(BuyButtonView.NotAvailableKey);
        }
        else if (!Sales.IsEndlessSaleActive(_saleId, Now)
            || isPaid
            && (_offerEndTime - Now).TotalSeconds < MinRemainingTimeRequiredForOfferPurchase)
        {
            Tell("HCShop.OfferExpired");
        }
        else if (isPaid)
        {
            Trigger(BuyShopOfferRequest);
        }
        else if (costs.Count == 0)
        {
            ClaimRewardBox(useHardCurrency: false);
        }
        else
        {
            Pay(costs);
        }
    }

    private void Pay(List<ZoneIntData> costs) => ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
    {
        Costs = costs, TimeOut = _offerEndTime, OnPlayerExecuteDeductionAction = ClaimRewardBox,
        OnPlayerAbortDeductionAction = () => OnGuidanceClicked(costs[0].ZoneType),
    });

    private void Tell(string locaKey) =>
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(locaKey), SpawnPositions.Center, FloatingTime: 1));

    private void OnGuidanceClicked(Key currency)
    {
        if (DeepLinkGuidanceService.GuideMeTo(currency))
            CloseView();
    }

    private void ClaimRewardBox(bool useHardCurrency)
    {
        var before = Sales.GetCurrentRewardIndex(_saleId);
        MessageHub.Publish(new ZoneEndlessSaleClaimCurrentRewardAction { EndlessSaleId = _saleId, UseHardCurrency = useHardCurrency });
        if (Sales.GetCurrentRewardIndex(_saleId) != before && IsOpen)
            StartRoutine(OpenBoxAndAdvanceConveyorBeltAnimation());
    }

    private IEnumerator OpenBoxAndAdvanceConveyorBeltAnimation()
    {
        ActiveBoxView.PlayOpenBoxAndFlyingResourcesAnimation();
        Mailman3dModel.TriggerActivity(MailManCheeringActivity);
        yield return new WaitForSeconds(BoxOpenAnimationDuration);
        Mailman3dModel.TriggerActivity(MailManIdleActivity);
        ConveyorBeltAnimator.SetTrigger("MoveBoxes");
        UpdateBoxContent();
        UpdateBoxViews(updateAnimationState: true);
    }

    private IEnumerator DisallowCloseButtonBriefly()
    {
        CloseButton.Interactable = false;
        yield return new WaitForSeconds(CloseButtonInactiveTimeAfterPurchase);
        CloseButton.Interactable = true;
    }
}
