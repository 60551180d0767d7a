/*
 * Runs the screen around the card table, which is a scene of its own. Opening the view subscribes
 * to messages, starts loading the table and schedules tasks for the next free pack and the end of
 * the featured offer. Once loaded, the table reports through events what the player does with a
 * pack, and the screen answers through the table's Trigger methods. Closing the view removes the
 * tasks, the popup, the rewards and the table. Until the table has loaded, Table is null, so calls
 * to it are conditional.
 */
namespace Pallmere.Game.People;

/// <summary>
/// Everything around the table: the close button, the countdown of the free pack, the featured packs and the cards that were won.
/// </summary>
public sealed partial class NpcGachaPackOpeningScreen : CharacterScreen
{
    [Install] public IAssetService AssetService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public TableTouchArea TableTouchArea = null!;
    [UiRef] public SceneObject PackTags = null!;
    [UiRef] public SceneObject Hint = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public DropTargetProgress FilmCurrencyPanelProgress = null!;
    [UiRef] public Button SwitchFriendshipScreenButton = null!;

    /// <summary>An invisible button. The question before a dropped pack is paid for appears at its position.</summary>
    [UiRef] public PremiumButtonView PremiumButtonView = null!;

    [UiRef] public SceneObject DailyFreePackPanel = null!;
    [UiRef] public TimerWithColor DailyFreePackTimer = null!;
    [UiRef] public SceneObject FeaturedAlbumSideBar = null!;
    [UiRef] public NpcGachaFeaturedAlbumButtonView[] FeaturedAlbumButtons = [];
    [UiRef] public NpcGachaFeaturedPackPopupView FeaturedAlbumPopUp = null!;

    public UiViewType FriendshipOverviewScreen = null!;

    private TimedTask _dailyPackTimer;
    private TimedTask _featuredEndTimeTask;
    /// <summary>
    /// Kept until OpenFeaturedPackPopupForNpc uses it and resets it to Key.None, so one request
    /// selects a pack at most once.
    /// </summary>
    private Key _showFeaturedNpcPackOnOpen;
    /// <summary>
    /// True from the start of the load until OnTableLoaded runs, with a table or with null.
    /// </summary>
    private bool _isTableLoading;

    /// <param name="ShowFeaturedNpc">The character whose featured pack is offered at once.</param>
    public readonly record struct ViewData(Key ShowFeaturedNpc) : IUiData;

    public static SceneAssetReference TableScene => new() { GUID = "Scenes/CardTable" };

    /// <summary>The table, or null until it has loaded.</summary>
    public NpcGachaPackOpeningPackInput? Table => TableTouchArea.Table;

    /// <summary>
    /// A null Table doesn't match the pattern, so the player can still leave after a failed load.
    /// </summary>
    private bool CanLeave => !_isTableLoading && Table is not { BlockSceneTransitions: true };

    public override void SetInitialData(IUiData? data)
    {
        _showFeaturedNpcPackOnOpen = (data as ViewData?)?.ShowFeaturedNpc ?? Key.None;
        // Without a table the key just waits, and OnTableLoaded makes the same call later.
        if (Table != null)
            OpenFeaturedPackPopupForNpc();
    }

    public override void CloseView()
    {
        if (!CanLeave)
            return;

        // Published only after the check above, so a refused close leaves the packs unmarked.
        MessageHub.Publish(new ZoneNpcGachaMarkPacksAsSeenAction());
        base.CloseView();
    }

    protected override void OnLoaded()
    {
        WireRewardButtons();
        CloseButton.Clicked.Add(CloseView);
        SwitchFriendshipScreenButton.Clicked.Add(OnSwitchFriendshipScreenButtonClicked);
        Array.ForEach(FeaturedAlbumButtons, button => button.OnButtonClicked = OnFeaturedAlbumClicked);
        Array.ForEach(FeaturedAlbumPopUp.CloseButtons, button => button.Clicked.Add(CloseFeaturedAlbumPopup));
    }

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<ZoneNpcGachaPackOpenedEvent>(OnPackOpenedEvent, this);
        MessageHub.Subscribe<AndroidBackButtonPressedEvent>(_ => OnAndroidBackButton(), this);
        MessageHub.Subscribe<ZoneFeaturedGachaPackPurchasedEvent>(OnFeaturedPackPurchased, this);
        FilmCurrencyPanelProgress.Init<ZoneCurrencyChangedEvent>(
            default, Key.NpcGachaFilm, () => Player.Items.GetAmount(Key.NpcGachaFilm, Now));
        // The side bar and the hint stay hidden until the table enters its waiting state and
        // raises OnShowFeaturedPacks with true.
        ShowFeaturedGachaPacks(false);

        // Set before the load starts, so that even a callback that ran at once would leave it
        // false. A failure goes to the same callback as null, otherwise the flag would stay set
        // and CanLeave would keep the screen open.
        _isTableLoading = true;
        AssetService.LoadAssetReference<NpcGachaPackOpeningPackInput>(TableScene, OnTableLoaded, onFailed: () => OnTableLoaded(null));
        UpdateDailyFreePackTimer();
        UpdateFeaturedAlbums();
    }

    protected override void OnClosingView()
    {
        StopDailyFreePackTimer();
        RemoveTask(ref _featuredEndTimeTask);
        HideFeaturedAlbumPopup();
        ResetRewards();
        CloseTable();
    }

    // A restart of the game removes the screen without closing it.
    protected override void OnDisabled()
    {
        CloseTable();
        base.OnDisabled();
    }

    private void OnTableLoaded(NpcGachaPackOpeningPackInput? table)
    {
        _isTableLoading = false;
        if (table == null)
        {
            CoreLogger.Warning("The table for card packs couldn't be loaded.");
            return;
        }
        // The view can be gone by the time the load ends. The scene must be unloaded here, because
        // CloseTable does nothing while Table is null.
        if (!this.IsAlive() || !IsOpen)
        {
            AssetService.UnloadScene(TableScene);
            return;
        }

        TableTouchArea.Table = table;
        // The handlers are attached before Setup, so that events raised from there on reach the
        // screen.
        table.PackDroppedForOpen += OnOpenPackDrop;
        table.PackOpenAnimationFinished += _ => ShowRewardsOrSpinner(isSkipped: false);
        table.PackOpenAnimationSkipped += _ => ShowRewardsOrSpinner(isSkipped: true);
        table.OnBlockSceneTransition += OnBlockSceneTransition;
        table.OnShowFeaturedPacks += ShowFeaturedGachaPacks;
        // The table reports a block only when it enters or leaves a blocking state, so the buttons
        // need a starting value.
        OnBlockSceneTransition(false);
        table.Setup(PackTags, PremiumButtonView);
        OpenFeaturedPackPopupForNpc();
    }

    private void CloseTable()
    {
        if (Table is not { } table)
            return;

        // Cleared before Close, so handlers that run meanwhile see no table, and a second call,
        // such as from OnDisabled after OnClosingView, returns early.
        TableTouchArea.Table = null;
        table.Close();
        // Skips the unload only if the service is an IBaseService that is already inactive.
        if (AssetService is not IBaseService { IsActive: false })
            AssetService.UnloadScene(TableScene);
    }

    private void OnAndroidBackButton()
    {
        // One press closes one layer: first the popup, then the rewards, and the screen itself
        // only if neither is showing.
        if (FeaturedAlbumPopUp.SceneObject.ActiveSelf)
            CloseFeaturedAlbumPopup();
        else if (RewardScreenRoot.ActiveSelf)
            OnRevealClaimButtonPressed();
        else
            CloseView();
    }

    private void OnBlockSceneTransition(bool blockTransitions)
    {
        SwitchFriendshipScreenButton.Interactable = CloseButton.Interactable = !blockTransitions;
        if (MessageHub.IsActive)
            MessageHub.Publish(new HudHorizontalCurrenciesView.SetHardCurrencyShopButtonInteractableCommand(!blockTransitions));
    }

    private void OnSwitchFriendshipScreenButtonClicked()
    {
        if (CanLeave)
            OpenScreen(FriendshipOverviewScreen);
    }

    private void RemoveTask(ref TimedTask task)
    {
        // Passes over a task that was never scheduled, so callers needn't check first.
        if (task.IsValid)
            TimedTaskService.RemoveTask(ref task);
    }

    private void StopDailyFreePackTimer()
    {
        RemoveTask(ref _dailyPackTimer);
        DailyFreePackTimer.StopTimerUpdate();
    }

    private void UpdateDailyFreePackTimer()
    {
        // Removes the earlier task first, so that repeated calls never leave two pending. The
        // countdown is shown only while no free pack is available.
        StopDailyFreePackTimer();
        DailyFreePackPanel.ActiveSelf = !Player.NpcGachaInfo.IsDailyFreePackAvailable(Now);
        if (!DailyFreePackPanel.ActiveSelf)
            return;

        var next = Player.NpcGachaInfo.GetNextDailyFreePack();
        // The end is read once, while the remaining time is worked out anew at each update.
        DailyFreePackTimer.StartTimerUpdate(() => next - Now);
        _dailyPackTimer = TimedTaskService.AddTask(next, _ => OnDailyFreePackAvailable());
    }

    private void OnDailyFreePackAvailable()
    {
        Table?.TriggerDailyFreePackAvailable();
        UpdateDailyFreePackTimer();
    }

    /// <summary>
    /// Without a current offer the list is empty, so a search in it yields -1.
    /// </summary>
    private List<Key> GetFeaturedPacks() => Player.FeaturedGachaPackInfo.TryGetFeaturedPacks(Now, out var offer) ? offer.FeaturedPacks : [];

    private void UpdateFeaturedAlbums()
    {
        var offers = Player.FeaturedGachaPackInfo;
        FeaturedAlbumButtons.ShowEach(GetFeaturedPacks(), (button, pack) => button.SetData(pack, offers.GetOfferEndTime(Now)));
        // Call this only when no earlier task is pending, because the field is overwritten. When
        // the task fires, OnFeaturedTimeEnd comes back here and schedules the next offer, if there
        // is one.
        if (offers.HasFeaturedPacks(Now))
            _featuredEndTimeTask = TimedTaskService.AddTask(offers.GetOfferEndTime(Now), _ => OnFeaturedTimeEnd());
        if (offers.HasUnseenFeaturedGachaPackOffer(Now))
            MessageHub.PublishDeferred(new ZoneMarkFeaturedGachaPackOfferSeenAction());
    }

    private void OnFeaturedTimeEnd()
    {
        if (FeaturedAlbumPopUp.SceneObject.ActiveSelf)
            CloseFeaturedAlbumPopup();
        UpdateFeaturedAlbums();
    }

    private void OpenFeaturedPackPopupForNpc()
    {
        // Buttons and packs share their index: a character in the second pack gives 1 and selects
        // the second button. If no pack matches, -1 makes ElementAtOrDefault return null and
        // nothing is selected.
        var index = GetFeaturedPacks()
            .FindIndex(pack => Player.FeaturedGachaPackInfo.GetFeaturedNpcs(pack).Contains(_showFeaturedNpcPackOnOpen));
        _showFeaturedNpcPackOnOpen = Key.None;
        FeaturedAlbumButtons.ElementAtOrDefault(index)?.SetSelected(true);
    }

    private void OnFeaturedAlbumClicked(Key pack)
    {
        // The offer can end in the moment of the click, before its button has gone.
        if (!Player.FeaturedGachaPackInfo.HasFeaturedPacks(Now))
            return;
        // Deselects the buttons without telling the table that the popup closed, since it is shown
        // again right away.
        HideFeaturedAlbumPopup();
        FeaturedAlbumPopUp.SceneObject.ActiveSelf = true;
        FeaturedAlbumPopUp.SetData(pack);
        Table?.TriggerOpenFeaturedPack();
    }

    private void HideFeaturedAlbumPopup()
    {
        Array.ForEach(FeaturedAlbumButtons, static button => button.SetSelected(false));
        FeaturedAlbumPopUp.SceneObject.ActiveSelf = false;
    }

    /// <summary>
    /// Use this rather than HideFeaturedAlbumPopup when the table stays in use: its chart leaves
    /// the popup state only on being told.
    /// </summary>
    private void CloseFeaturedAlbumPopup()
    {
        HideFeaturedAlbumPopup();
        Table?.TriggerFeaturedPackClosed();
    }

    private void OnFeaturedPackPurchased(ZoneFeaturedGachaPackPurchasedEvent message)
    {
        // The pack is handed over before the table hears of the closing, because a closed popup
        // leads the chart back to loadPacks, after which a waiting pack is opened at once.
        Table?.SetPackToOpenAfterUpdateVisuals(message.GachaPack);
        CloseFeaturedAlbumPopup();
    }

    /// <summary>Shows the featured packs and the hint. They are visible while the table waits for the player.</summary>
    private void ShowFeaturedGachaPacks(bool isVisible) => FeaturedAlbumSideBar.ActiveSelf = Hint.ActiveSelf = isVisible;
}
