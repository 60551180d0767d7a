/*
 * Shows a campaign's picture and carries out its call to action when the player clicks it. The
 * click accepts the campaign and locks the view. An action that doesn't need the shop, or whose
 * offer is ready, runs at once; otherwise the view waits for a shop event or the timeout,
 * whichever comes first. The field _isWaiting links these steps, because the event handlers act
 * only while it is set.
 */
namespace Pallmere.Game.Shop;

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

    /// <summary>
    /// A piggy bank is ready when the shop is active and the bank is on sale at this moment. For
    /// other targets it is enough that offers have arrived since Show.
    /// </summary>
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
        // Offers that arrived before the view opened must not count, because the server creates
        // the campaign's offers in response to it.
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
        // Waiting starts before the campaign is accepted. It disables the buttons, so a second
        // click can't accept the campaign twice.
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
        // New offers don't prove that a piggy bank has started, so a bank keeps waiting here.
        if (_isWaiting && Bank == null)
            ExecuteClosingAction();
    }

    private void OnPiggyBankActivated(ZoneEnergyPiggyBankActivatedEvent activated)
    {
        // Only the energy bank is continued by this event. Another bank waits for the timeout,
        // which then checks IsShopReady.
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

        // The action runs even without the offer, so the player isn't left with a locked view. The
        // request is sent first, so that the offers can still follow.
        RequestOffers();
        ExecuteClosingAction();
    }

    private void ExecuteClosingAction() => ExecuteAndClose(Content.CallToAction);
}
