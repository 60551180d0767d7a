namespace Pallmere.Game.Hud;

/// <summary>Opens the shop for diamonds or, if there is none, the shop of the workbench.</summary>
public sealed class HudShopView : FeatureUnlockedGameUiView
{
    [Install] private readonly IMergeTwoPopupService _popups = null!;
    [Install] private readonly IShopServiceWrapper _shop = null!;

    [UiRef] private readonly Button _button = null!;

    public UiViewType CashShopViewType = null!;

    protected override void OnViewLoaded() => _button.Clicked.Add(() =>
    {
        if (_shop.IsActive)
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(CashShopViewType));
        else
            _popups.OpenShopPopup();
    });
}
