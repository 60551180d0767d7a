/*
 * Lists the contents of one selected storage and lets the player switch by tabs. Opening first
 * collects the tabs to show, then chooses a storage from a guided search, the opening data or the
 * last selection, and hands it to ActivateTab. That method sets SelectedStorage, on which
 * UpdateStorageContent depends. Collected loot and market sales refresh the same list without
 * changing the tab.
 */
namespace Pallmere.Game.Goods;

/// <summary>
/// Shows what the player has, with a tab for each storage. A tab first appears when the screen opens with something in its storage.
/// </summary>
public sealed class StorageScreenView : GameUiView
{
    /// <summary>
    /// The order must match TabButtons, because the two are zipped. The first kind is also the
    /// initial selection and the last resort.
    /// </summary>
    private static readonly Key[] Kinds = [Key.Silo, Key.Barn, Key.Special, Key.TreasureStorage];

    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    /// <summary>The tabs in the order of the kinds of storage.</summary>
    [UiRef] public TabButtonComponent[] TabButtons = [];

    [UiRef] public ScrollRectExtended ScrollView = null!;
    [UiRef] public UiPooledItemsHandler StorageItems = null!;
    [UiRef] public LocalizedMeshText EmptyTabText = null!;

    /// <summary>The place of all tooltips. They would otherwise cover goods that the player wants to click next.</summary>
    [UiRef] public Rectangle TooltipPlace = null!;

    public UiViewType SellableTooltip = null!;
    public UiViewType NonSellabletooltip = null!;

    /// <summary>
    /// Only grows, so a storage that the player has emptied keeps its tab and shows the empty text.
    /// </summary>
    private readonly HashSet<Key> _unlockedStorageTabs = [];

    public Key SelectedStorage { get; private set; } = Kinds[0];

    public IEnumerable<StorageItemView> Items => StorageItems.SpawnedItems.Cast<StorageItemView>();

    public override void SetInitialData(IUiData? data)
    {
        MessageHub.Subscribe<ZoneLootCollectedEvent>(_ => UpdateStorageContent(), this);
        MessageHub.Subscribe<ZoneMarketSellItemsAction>(_ => UpdateStorageContent(), this);
        UpdateUnlockedStorageTypes();

        var searched = GuidanceService.CurrentGuidance.Response == GuidanceResponse.FoundInStorage ? GuidanceService.LastSearch : Key.None;
        var wanted = searched != Key.None
            ? ZoneInfoService.GameDesign.StorageItem.Get(searched).StorageBuilding
            : (data as StorageInitialData)?.BuildingKey ?? SelectedStorage;
        // Takes the wanted storage if it has a tab, else the first kind that has one. With Barn
        // wanted and only Special and TreasureStorage unlocked, Special is chosen. If nothing is
        // unlocked, Silo is selected although its tab is hidden.
        ActivateTab(Kinds.Prepend(wanted).FirstOrDefault(_unlockedStorageTabs.Contains, Kinds[0]));
        if (searched == Key.None)
            return;
        GuidanceService.ResetLastSearch();
        // Looks through the views that ActivateTab has just filled, so it has to come after it. If
        // none shows the item, the list stays at its start.
        ScrollToStorageItem(searched);
    }

    protected override void OnLoaded()
    {
        foreach (var (tab, kind) in TabButtons.Zip(Kinds))
        {
            tab.Toggle.Changed.Add(isOn =>
            {
                // ActivateTab changes SelectedStorage before it touches the toggles, so change
                // events that they send back don't start it again.
                if (isOn && kind != SelectedStorage)
                    ActivateTab(kind);
            });
        }
    }

    protected override void OnClosingView() => MessageHub.Publish(new HideTooltipAction());

    private void UpdateUnlockedStorageTypes()
    {
        var storage = ZoneInfoService.Player.Storage;
        var held = storage.GetAllStorageItems().Where(item => item.Value > 0);
        _unlockedStorageTabs.UnionWith(held.Select(item => storage.GetStorageForItem(item.ZoneType)).Intersect(Kinds));
    }

    private void ActivateTab(Key storage)
    {
        SelectedStorage = storage;
        foreach (var (tab, kind) in TabButtons.Zip(Kinds))
        {
            tab.SceneObject.ActiveSelf = _unlockedStorageTabs.Contains(kind);
            if (kind == storage)
                tab.Toggle.SetSilently(true);
            else
                tab.Toggle.SwitchOff();
        }

        ScrollView.StopMovement();
        ScrollView.Offset = Vector2.Zero;
        UpdateStorageContent();
    }

    private void UpdateStorageContent()
    {
        var player = ZoneInfoService.Player;
        var entries = player.Unlocks.ConvertToRecipeUnlockList(player.Storage.GetContent(SelectedStorage), true, true);
        EmptyTabText.SceneObject.ActiveSelf = entries.Count == 0;
        EmptyTabText.Key = $"ui.Storage.empty{GameEnum.GetName(SelectedStorage)}";

        // Elements are kept for their entries, because a tooltip may belong to one.
        while (StorageItems.SpawnedItems.Count > entries.Count)
            StorageItems.Despawn(StorageItems.SpawnedItems[^1]);
        while (StorageItems.SpawnedItems.Count < entries.Count)
            StorageItems.Spawn<StorageItemView>();
        // Both counts are equal now, so Zip skips nothing. With seven views and five entries, the
        // last two views are gone and the first five are refilled in place.
        foreach (var (view, entry) in Items.Zip(entries))
        {
            view.SetData(entry.Recipe, entry.Amount, IsSellable(entry.Recipe) ? SellableTooltip : NonSellabletooltip, TooltipPlace);
        }
    }

    /// <summary>
    /// An item without a price entry counts as not sellable, just like one whose occurrence is 0.
    /// </summary>
    private bool IsSellable(Key item) => ZoneInfoService.GameDesign.MarketPriceConfig.TryGet(item) is { MarketOccurence: not 0 };

    private void ScrollToStorageItem(Key guidance)
    {
        if (Items.FirstOrDefault(item => item.Image.ZoneType == guidance) is { } found)
            ScrollView.CenterItem((Rectangle)found.Transform);
    }
}
