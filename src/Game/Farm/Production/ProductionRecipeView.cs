/*
 * Shows one recipe as a tile that can be chosen and dragged while it is unlocked and below its
 * production limit. Init has to come first, as it stores the building and the wish to show zero
 * amounts, which the update methods read later. Those methods can then be called singly when goods
 * or limits change.
 */
namespace Pallmere.Game.Farm;

/// <summary>A recipe of a workshop or a seed for a field, with the amount that the player has.</summary>
public sealed class ProductionRecipeView : GoodsTileView
{
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject LockImage = null!;
    [UiRef] public SceneObject LimitReached = null!;
    [UiRef] public SceneObject DragIndicator = null!;
    [UiRef] public Label BatchItemSingleCount = null!;
    [UiRef(Optional = true)] public ZoneTypeImage? PriceIcon;
    [UiRef(Optional = true)] public Label? PriceText;
    [UiRef(Own = true, Optional = true)] public UiDynamicReferenceComponent? UiReferenceComponent;
    [UiRef(Own = true, Optional = true)] public TooltipSource? TooltipSource;

    private Key _productionLocation;
    private bool _showZeroAmount;

    public Key CurrentRecipe => Resource;

    public bool IsUnlocked { get; private set; }

    /// <summary>
    /// Without a building there is no limit, and the service is not asked.
    /// </summary>
    public bool IsLimitReached =>
        _productionLocation != Key.None && InfoService.Player.Recipe.IsProductionLimitReached(_productionLocation, Resource);

    /// <param name="productionLocation">The building whose production limit applies, or None for no limit.</param>
    public void Init(ZoneRecipeUnlockInfo unlockInfo, Key productionLocation, bool showZeroAmount)
    {
        _productionLocation = productionLocation;
        _showZeroAmount = showZeroAmount;
        IsUnlocked = unlockInfo.UnlockState == UnlockState.Unlocked;
        // Comes before the rest, because the lines below work with Resource.
        Show(unlockInfo.Recipe);
        // Just a locked recipe gets a tooltip source; for an unlocked one it is cleared, which
        // matters when a tile is used again.
        TooltipSource?.ZoneTypeSource = IsUnlocked ? Key.None : Resource;
        UiReferenceComponent?.Reference = new UiReferenceKey(Key.UIProductionRecipe, EntityReference.Invalid, Resource);
        LockImage.ActiveSelf = ResourceImage.IsGrey = !IsUnlocked;
        DragIndicator.ActiveSelf = IsUnlocked;
        UpdateInteractableState();
        UpdateAmountText();
        UpdateLimitReached();
    }

    /// <summary>Shows the price, or nothing for None.</summary>
    public void ShowPrice(ZoneIntData price)
    {
        PriceIcon?.ShowOrHide(price.ZoneType);
        PriceText?.Text = price.ZoneType == Key.None ? "" : $"{price.Value}";
    }

    public void UpdateInteractableState() => SetInteractable(IsUnlocked && !IsLimitReached);

    public void UpdateAmountText()
    {
        // The label returns the item to be counted, and the amount is looked up for that item
        // instead of for the recipe.
        var item = BatchLabel.Show(BatchItemSingleCount, Resource, InfoService);
        SetAmount(InfoService.Player.Items.GetAmount(item, TimeService.GetDateTimeNow()), _showZeroAmount);
    }

    public void SetAmount(int amount, bool showZeroAmount)
    {
        // A locked recipe shows no amount at all. For an unlocked one, 0 is shown if zero amounts
        // are wanted, and 3 in either case.
        AmountText.SceneObject.ActiveSelf = IsUnlocked && (amount > 0 || showZeroAmount);
        AmountText.Text = $"{amount}";
    }

    /// <summary>
    /// This can block the tile but not free it again; that takes UpdateInteractableState.
    /// </summary>
    public void UpdateLimitReached()
    {
        LimitReached.ActiveSelf = IsLimitReached;
        if (LimitReached.ActiveSelf)
            SetInteractable(false);
    }

    /// <summary>
    /// Choosing and dragging are switched together, so that a blocked tile cannot be dragged into
    /// production either.
    /// </summary>
    public void SetInteractable(bool interactable)
    {
        Toggle.Interactable = interactable;
        Draggable.Disable(!interactable);
    }
}
