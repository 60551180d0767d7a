/*
 * Switches one view between the category menu and a panel with the items of one tab.
 * SetInitialData picks the start: the tab named in its data, else the tab that holds the last
 * searched type, else the categories. After that, clicks on tabs lead to OpenTab, while the back
 * buttons return to the categories or close the view. OpenTab fills the cards, and a click on a
 * card hides both parts and publishes the chosen type.
 */
namespace Pallmere.Game.Farm;

/// <summary>The build menu. It first shows the categories, and then what the chosen one offers.</summary>
public sealed class MarketScreenView : GameUiView
{
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public SceneObject MainMenuSelection = null!;
    [UiRef] public BuildMenuTab[] Tabs = [];
    [UiRef] public SceneObject Panel = null!;
    [UiRef] public LocalizedMeshText BuildModeCategoryText = null!;
    [UiRef] public Button BackButton = null!;
    [UiRef] public ScrollRectExtended Scroller = null!;
    [UiRef] public UiPooledItemsHandler Items = null!;

    /// <summary>
    /// Tells the Android back button whether to close the view or return to the categories.
    /// IconClicked leaves it unchanged.
    /// </summary>
    private TabType _currentTab;

    public enum TabType
    {
        Main = 0,
        ProductionBuildings = 1,
        Farms = 2,
        Animals = 3,
        WorkerBuilding = 4,
        FragmentBuildings = 5,
        Decorations = 6,
    }

    public override void SetInitialData(IUiData? data)
    {
        foreach (var tab in Tabs)
            tab.Refresh();

        // Data that names a tab takes precedence: the last search is then neither looked up nor
        // passed to OpenTab.
        var searched = data is ViewData ? Key.None : GuidanceService.LastSearch;
        var found = Array.Find(Tabs, tab => tab.Items.Contains(searched));
        if (found != null)
            GuidanceService.ResetLastSearch();
        if (GuidanceService.CurrentGuidance.Response == GuidanceResponse.FoundInBuildMenu)
            GuidanceService.ResetCurrentGuidance();

        // Showing the categories first makes them the fallback if no tab is named or found, or if
        // OpenTab returns early because it doesn't know the type.
        SwitchToMainTab();
        if (((data as ViewData?)?.InitialTab ?? found?.Type) is { } first and not TabType.Main)
            OpenTab(first, searched);
    }

    protected override void OnLoaded()
    {
        BackButton.Clicked.Add(SwitchToMainTab);
        foreach (var tab in Tabs)
            tab.GroupButton.Clicked.Add(() => OpenTab(tab.Type, Key.None));
    }

    protected override void OnOpenedView() => MessageHub.Subscribe<AndroidBackButtonPressedEvent>(OnAndroidBackButtonPressed, this);

    /// <param name="searched">The type to which the player is being led, or none.</param>
    private void OpenTab(TabType tabType, Key searched)
    {
        if (Array.Find(Tabs, known => known.Type == tabType) is not { } tab)
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, $"Undefined BuildMenuTab {tabType}");
            return;
        }

        MessageHub.Publish(new ZoneNewUnlockedGroupViewedClientAction { Group = tab.ZoneGroup });
        tab.NewBadge.Show(false);
        _currentTab = tabType;
        BuildModeCategoryText.Key = tab.TabLocaKey;
        MainMenuSelection.ActiveSelf = false;
        Panel.ActiveSelf = true;
        Scroller.StopMovement();
        Scroller.Offset = Vector2.Zero;

        var order = new BuildMenuOrder(ZoneInfoService);
        var types = order.SortItems(tab.Items);
        var news = order.FindNews(tab.Items);
        // FindAll puts the unseen types into a list of its own, so the loop is not disturbed if a
        // message changes what is unseen.
        foreach (var type in types.FindAll(ZoneInfoService.Player.NewUnlocks.GetUnseenItems().Contains))
            MessageHub.Publish(new ZoneNewUnlockedItemViewedClientAction { Item = type });
        Items.Show(types, (BuildingMenuItemView card, Key type) =>
            card.UpdateView(type, news.Contains(type), isGuided: type == searched, IconClicked));

        // The searched type wins over the first new one. An index of -1 means that neither is
        // listed, and 0 needs no scrolling because the offset has just been set to zero. At index
        // 3, the fourth card is centred.
        if (types.IndexOf(types.Contains(searched) ? searched : types.Find(news.Contains)) is > 0 and var index)
            Scroller.CenterItem((Rectangle)Items.SpawnedItems[index].Transform);
    }

    private void SwitchToMainTab()
    {
        _currentTab = TabType.Main;
        MainMenuSelection.ActiveSelf = true;
        Panel.ActiveSelf = false;
    }

    private void IconClicked(Key zoneType)
    {
        MainMenuSelection.ActiveSelf = Panel.ActiveSelf = false;
        MessageHub.Publish(new BuildMenuItemClickedEvent(zoneType));
    }

    private void OnAndroidBackButtonPressed(AndroidBackButtonPressedEvent pressed)
    {
        if (_currentTab == TabType.Main)
            CloseView();
        else
            SwitchToMainTab();
    }

    public readonly record struct ViewData(TabType InitialTab) : IUiData;
}
