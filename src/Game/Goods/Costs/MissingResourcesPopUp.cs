/*
 * Lists the goods that a payment still lacks, next to the diamond price for them. SetInitialData
 * fills the list and opens the diamond counter, and the buttons report to the callbacks in the
 * view data. Buying leaves the popup open, so the caller decides what follows, whereas both close
 * buttons cancel and close it. OnClosingView restores the counter and drops the data.
 */
namespace Pallmere.Game.Goods;

/// <summary>Lists the items that are missing for a payment, and sells them for diamonds.</summary>
public sealed class MissingResourcesPopUp : GameUiView
{
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public IMainHudService MainHudService = null!;

    [UiRef] public PremiumButtonView BuyPremiumButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button BackgroundCloseButton = null!;
    [UiRef] public UiPooledItemsHandler ContentAnchor = null!;

    private MissingResourceViewData? _viewData;
    private bool _hasOpenedHardCurrencyHud;

    public override void SetInitialData(IUiData? data)
    {
        _viewData = (MissingResourceViewData)data!;
        // Only logs. The popup still opens, but its buy button then does nothing.
        if (_viewData.CallbackOnPremiumClicked == null)
            PallmereCoreLogger.Error("You can not pass a null callback to " + nameof(MissingResourcesPopUp));
        SetMissingResources(_viewData.DeductionInfo.Infos);
        // The price comes ready-made from the deduction info, so filtering the list doesn't change
        // it.
        BuyPremiumButton.PremiumPrice = _viewData.DeductionInfo.HardCurrencyInfo.NeededAmount;
        MainHudService.OpenHorizontalHardCurrencyHud(out var wasOpen);
        // Remembers whether this popup opened the counter. If data is set twice, the first call
        // finds it closed and sets true, and the second finds it open; a plain assignment would
        // then store false and leave the counter open after closing.
        _hasOpenedHardCurrencyHud |= !wasOpen;
    }

    protected override void OnLoaded()
    {
        BuyPremiumButton.PremiumButton.Clicked.Add(() => _viewData?.CallbackOnPremiumClicked?.Invoke(BuyPremiumButton));
        CloseButton.Clicked.Add(OnCloseButtonClicked);
        BackgroundCloseButton.Clicked.Add(OnCloseButtonClicked);
    }

    /// <summary>The counter is closed here and not later, because the next screen may need it.</summary>
    protected override void OnClosingView()
    {
        // A counter that was already open belongs to someone else and stays.
        if (_hasOpenedHardCurrencyHud)
            MainHudService.CloseHorizontalHardCurrencyHud();
        _viewData = null;
        _hasOpenedHardCurrencyHud = false;
    }

    private void SetMissingResources(List<ItemDeductionInfo> deductionList)
    {
        // Leaves out goods that are still locked or only unlock at the next level.
        var missing =
            ZoneInfoService.Player.Unlocks.ConvertToRecipeUnlockList(deductionList, excludeLocked: true, excludeUnlockedNextLevel: true);
        RecipeListSortUtils.SortRecipeListByLevelUnlockAndPriority(missing);
        // Entries with an amount of 0 get no row.
        ContentAnchor.Show(
            missing.Where(static good => good.Amount != 0), static (ImageWithNumber item, ZoneRecipeUnlockInfo good) =>
                item.Set(good.Recipe, good.Amount));
    }

    private void OnCloseButtonClicked()
    {
        // Has to come before Close, because closing clears the view data and with it the callback.
        _viewData?.CallbackOnCancel?.Invoke();
        Close();
    }
}
