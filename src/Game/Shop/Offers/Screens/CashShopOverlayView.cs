namespace Pallmere.Game.Shop;

/// <summary>Covers the shop when its contents are no longer valid.</summary>
public sealed class CashShopOverlayView : GameUiView
{
    [UiRef] public SceneObject DisconnectedUI = null!;
    [UiRef] public SceneObject NewOfferUI = null!;
    [UiRef] public Button RefreshButton = null!;
    [UiRef] public Button CloseButton = null!;
    public UiViewType CashShopView = null!;

    private CashShopOverlayData _viewData;

    public override void SetInitialData(IUiData? data) =>
        (DisconnectedUI.ActiveSelf, NewOfferUI.ActiveSelf, _) = _viewData = (CashShopOverlayData)data!;

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(OnClosedClicked);
        RefreshButton.Clicked.Add(OnRefreshClicked);
    }

    protected override void OnOpenedView() => MessageHub.Subscribe<CashShopConnectedEvent>(_ => Close(), this);

    private void OnClosedClicked()
    {
        Close();
        MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(CashShopView));
    }

    private void OnRefreshClicked()
    {
        OnClosedClicked();
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(CashShopView, new CashShopData(OfferType.None, _viewData.ShopViewMode)));
    }
}
