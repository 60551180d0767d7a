namespace Pallmere.Game.Hud;

/// <summary>Opens the shop of the merge board: on its diamonds, if there are any to buy.</summary>
public sealed class HudShopView : FeatureUnlockedGameUiView
{
    [Install] private readonly IMergeTwoPopupService _popups = null!;
    [Install] private readonly IShopServiceWrapper _shop = null!;

    [UiRef] private readonly Button _button = null!;

    protected override void OnViewLoaded() => _button.Clicked.Add(
        () => _popups.OpenShopPopup(_shop.IsActive ? MergeTwoShopView.TabTypes.Diamonds : MergeTwoShopView.TabTypes.MergeEnergy));
}
