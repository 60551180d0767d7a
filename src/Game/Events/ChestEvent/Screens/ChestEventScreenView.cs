/*
 * Supplies the actions and conditions that the state chart of this screen calls, and binds the UI
 * to the player's event data. Properties read progress, config and time anew at each use, while
 * fields keep what must outlive one state: the progress on show, the chosen chest type and the
 * last chest collected. The scene can be missing, so calls to it are skipped then. Overlays and
 * spinner are UI elements laid over chests in the world, so their places are computed from the
 * game camera.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Covers the scene of Firefly Night with the prices of the chests, the progress towards the next grand prize, and the prize of the day.
/// </summary>
public sealed partial class ChestEventScreenView : StateChartGameUiView
{
    /// <summary>Any step after the last one of the path is the goal.</summary>
    private const int GoalStep = 1337;

    /// <summary>
    /// Lifts an overlay 1.5 above the position of its chest in the world.
    /// </summary>
    private static readonly Vector3 OverlayWorldOffset = new(0, 1.5f, 0);

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IChestEventService ChestEvents = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IMainHudService MainHudService = null!;
    [UiRef] public TimerWithColor EventEndingTimer = null!;
    [UiRef(Optional = true)] public DailyPrizeView? DailyPrize;
    [UiRef] public ZoneTypeImage EventProgressCurrency = null!;
    [UiRef] public DropTargetProgressImage EventCurrencyProgressBar = null!;
    [UiRef] public BrellowResourceDropTarget ProgressDropTarget = null!;
    [UiRef(Optional = true)] public SceneObject? EventPassButtonNewBadge;
    [UiRef] public SceneObject RankingButtonBadge = null!;
    [UiRef] public RewardImageWithTooltip GrandPrizeItem = null!;
    [UiRef] public Button SeeAllGrandPrizesButton = null!;
    [UiRef] public Button TutorialButton = null!;
    [UiRef] public Rectangle ChestTooltipTarget = null!;

    /// <summary>The three chests in the order bronze, silver, gold.</summary>
    [UiRef] public ChestEventScreenChestOverlay[] ChestOverlays = [];
    [UiRef] public Rectangle SpinnerOverlay = null!;

    public UiViewType CurrencyShopViewType = null!;
    public UiViewType GrandPrizeOverviewViewType = null!;
    public UiViewType RewardScreenViewType = null!;
    public UiViewType MainHudChestEventCurrencyViewType = null!;
    public UiViewType HelpScreenViewType = null!;
    public AudioContainer? UiChestOpenSound;
    public AudioContainer? UiChestRewardSound;
    public AudioContainer? UiProgressCollectedSound;
    public AudioContainer? WispCaptureSound;
    public AudioContainer? WispSpawnSound;

    /// <summary>
    /// What the bar shows, which may differ from Progress: it stays behind while fireflies are in
    /// flight, and drops before a grand prize is collected.
    /// </summary>
    private int _currentVisibleProgress;
    /// <summary>
    /// Set when a chest is picked; the price check, the request, the spinner and the chest
    /// animations depend on it.
    /// </summary>
    private ChestEventChestType _openChestType;
    private ZoneChestEventChestCollectedEvent _lastOpenedChest;

    private IZoneChestEventInfo Info => InfoService.Player.ChestEvents;

    private ZoneChestEventConfig Config => Info.GetActiveEventConfig();

    private int Progress => Info.GetActiveEventProgressAmount();

    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// Looked up at each use and null while there is no scene.
    /// </summary>
    private ChestEventSceneView? Scene => ChestEvents.GetSceneView();

    protected override void OnViewLoaded()
    {
        TutorialButton.Clicked.Add(() => Open(HelpScreenViewType, new ChestEventHelpScreenMediator.UiConfig(OpenInfoTab: true)));
        SeeAllGrandPrizesButton.Clicked.Add(() => Open(GrandPrizeOverviewViewType));
    }

    protected override void OnOpeningView()
    {
        base.OnOpeningView();
        UpdateBadges();
    }

    private void Open(UiViewType view, IUiData? data = null) => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(view, data));

    private void Play(AudioContainer? sound, float delay = 0) => AudioService.PlayAudio(sound, delay, AudioChannel.Effects);

    private void UpdateBadges()
    {
        // Must be set before the next statement, which reads it back: the event pass badge is
        // shown only when the ranking badge isn't.
        RankingButtonBadge.ActiveSelf = Info.IsRankingNotificationVisible();
        EventPassButtonNewBadge?.ActiveSelf =
            !RankingButtonBadge.ActiveSelf && InfoService.Player.EventPassEvents.HasUnclaimedEventPassRewards(Config.PassEventId);
    }

    private void StartTimers()
    {
        // The callback checks for an active event each time, so the end time isn't requested once
        // the event is gone, and the timer shows zero.
        EventEndingTimer.StartTimerUpdate(() => Info.HasActiveEvent() ? Info.GetActiveEventEndTime() - Now : TimeSpan.Zero);
        // The pattern fails for a missing list as well as an empty one.
        if (Config.DailyPrizesRewards is { Count: > 0 })
        {
            DailyPrize?.DailyPriceTimer.StartTimerUpdate(
                () => Info.IsActiveEventOver(Now) ? TimeSpan.Zero : Info.GetTimeOfNextDailyPrize(Now) - Now);
        }
    }

    private void StopTimers()
    {
        DailyPrize?.DailyPriceTimer.StopTimerUpdate();
        EventEndingTimer.StopTimerUpdate();
    }

    private void UpdateDailyPrize() => DailyPrize?.UpdateDailyPrize(Info.GetCurrentDailyPrize(Now));

    /// <summary>
    /// The bar gets callbacks instead of values. It follows the progress field through them, but
    /// the cost is captured once and stays the same until this method runs again.
    /// </summary>
    private void InitEventProgress()
    {
        var currency = Config.EventProgressCurrency;
        var cost = Config.GrandPrizeProgressCost;
        EventProgressCurrency.ZoneType = ProgressDropTarget.SubType = currency;
        _currentVisibleProgress = Progress;
        EventCurrencyProgressBar.Init<ChestEventProgressUpdated>(
            ZoneTypeNames.Group.UserResources, currency, () => _currentVisibleProgress, () => cost);
    }

    private void UpdateEventProgress()
    {
        // Set before the message goes out, because the bar reads this field through its callback
        // when it refreshes.
        _currentVisibleProgress = Progress;
        Play(UiProgressCollectedSound);
        MessageHub.Publish(new ChestEventProgressUpdated());
        // The fireflies have landed already, so the bar would wait for them in vain.
        EventCurrencyProgressBar.ForceUpdate();
    }

    /// <summary>
    /// Shows what will be left after the prize is paid for, although it hasn't been collected yet.
    /// With a progress of 12 and a cost of 10 the bar falls to 2.
    /// </summary>
    private void ResetEventProgress()
    {
        _currentVisibleProgress = Progress - Config.GrandPrizeProgressCost;
        EventCurrencyProgressBar.NotifyValueChanged();
    }

    /// <summary>
    /// Needs at least one upcoming prize, since the first element is taken without a check.
    /// </summary>
    private void UpdateNextGrandPrize() => GrandPrizeItem.Set(Info.GetNextGrandPrizes(1)[0]);

    private void SetCharacterPositionIn3dScene() => Scene?.SetPlayerPosition(Progress, Info.GetLastChestType());

    private void ShowChestsInScene() => Scene?.PositionChests(Progress);

    private void HideOtherChestsInScene() => Scene?.PlayChestDisappearAnimationExceptFor(_openChestType);

    private void PlayCollectAnimation()
    {
        Play(WispCaptureSound, delay: 1);
        Scene?.OpenChest(Progress, Info.GetLastChestType());
        Scene?.PlayChestCollectAnimation(_openChestType);
    }

    private void StopAnimation() => Scene?.StopAnimation();

    private void ShowEventCurrencyHud() => UiService.OpenUi(MainHudChestEventCurrencyViewType);

    private void HideEventCurrencyHud() => UiService.CloseUi(MainHudChestEventCurrencyViewType);

    private void ShowChestOverlays()
    {
        Play(WispSpawnSound);
        // Relies on the array's order matching consecutive enum values: index 0 gives bronze and
        // index 2 gives gold.
        foreach (var (index, overlay) in ChestOverlays.Index())
            overlay.Show(ChestEventChestType.Bronze + index, ChestTooltipTarget);
        // Runs after the camera has moved, so that the overlays don't trail behind their chests by
        // a frame.
        TickProvider.Subscribe(UpdateOverlays, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdateAfterCamera);
    }

    /// <summary>
    /// Also called when the screen is entered, before there is any subscription. The trigger type
    /// must be the one used for subscribing.
    /// </summary>
    private void HideChestOverlays()
    {
        TickProvider.Unsubscribe(UpdateOverlays, TriggerType.OncePerLateUpdateAfterCamera);
        Array.ForEach(ChestOverlays, static overlay => overlay.Hide());
    }

    private void UpdateOverlays(float deltaTime)
    {
        foreach (var overlay in ChestOverlays)
            overlay.Transform.LocalPosition = GetChestScreenPosition(overlay.ChestType);
    }

    /// <summary>
    /// Returns the place on the canvas above a chest, or the zero vector without a scene.
    /// </summary>
    private Vector3 GetChestScreenPosition(ChestEventChestType type)
    {
        if (Scene == null)
            return default;
        // A chest stands as many steps ahead as its type's value, but at least one. At progress 5,
        // a type of value 3 is looked up at step 8, and one of value 0 at step 6.
        var place = Scene.GetChestPosition(Progress + Math.Max(1, (int)type), type) + OverlayWorldOffset;
        return new Vector3(ScreenSpaceUtil.WorldToVirtualCameraSpace(place, ReferenceService.GameCamera!.Camera, Canvas), 0);
    }

    /// <summary>
    /// Places the spinner once over the chosen chest; unlike the overlays, it doesn't follow the
    /// camera afterwards.
    /// </summary>
    private void ShowSpinner()
    {
        SpinnerOverlay.LocalPosition = GetChestScreenPosition(_openChestType);
        SpinnerOverlay.SceneObject.ActiveSelf = true;
    }

    private void HideSpinner() => SpinnerOverlay.SceneObject.ActiveSelf = false;

    /// <summary>
    /// Used by the chart as a condition, so it must return true for the transition to be taken.
    /// </summary>
    private bool StoreChestOpen(ChestOpenAction action)
    {
        Play(UiChestOpenSound);
        _openChestType = action.ChestType;
        return true;
    }

    /// <summary>
    /// Returns true for the same reason. The feedback states read the stored event after the reward
    /// screen has closed.
    /// </summary>
    private bool StoreChestRewards(ZoneChestEventChestCollectedEvent collected)
    {
        _lastOpenedChest = collected;
        return true;
    }

    /// <summary>
    /// Having exactly the price is enough.
    /// </summary>
    private bool IsChestAffordable() => Info.GetActiveEventCurrencyAmount(Now) >= Info.GetActiveChestOfType(_openChestType).Costs;

    /// <summary>Asks the server for the chest. If an answer comes while the chart is still waiting, there was no chest in it.</summary>
    private void RequestOpenChest() =>
        InfoService.Server.ChestEventModel.RequestOpenChest(_openChestType, GiveUpWaiting, _ => GiveUpWaiting());

    /// <summary>
    /// Both callbacks of the request end here. If the collected chest has already moved the chart
    /// on, no state handles this event and it has no effect.
    /// </summary>
    private void GiveUpWaiting() => Statemachine.TriggerDelayed(_openChestFailedEvent);

    /// <summary>Shows the chest's rewards, which are in the HUD's queue already.</summary>
    private void ShowChestRewardScreen()
    {
        HideEventCurrencyHud();
        Play(UiChestRewardSound);
        UiService.OpenUi(RewardScreenViewType);
    }

    private void ShowChestRewardFeedback()
    {
        Fly(_lastOpenedChest.ChestContent);
        // Without event pass progress there is nothing to fly, so no message is sent for it.
        if (_lastOpenedChest.EventPassProgress.Value > 0)
            Fly(_lastOpenedChest.EventPassProgress);
        UpdateBadges();
    }

    /// <summary>
    /// Reports a single loot item that belongs to no entity and asks not to use the reward screen,
    /// as the player has seen the reward there.
    /// </summary>
    private void Fly(ZoneIntData loot) =>
        MessageHub.Publish(new ZoneLootCollectedEvent(EntityId.Invalid, [loot], preferRewardScreen: false, default));

    private void ShowGrandPrizeRewardScreen(IStateChartDoActivity activity)
    {
        // Fetched once and kept for the callback, so the prizes that drop are the ones that were
        // shown.
        var prizes = Info.GetNextGrandPrizes(1);
        MessageHub.Publish(new OpenRewardScreenCommand(prizes, Loca.GetText("Events.GrandPrize"), CompleteCallback: Claim));
        UiService.OpenUi(RewardScreenViewType);

        // Runs when the reward screen reports completion. If the split fails, nothing is dropped
        // and the activity isn't completed, so this call doesn't lead to the collecting step.
        void Claim()
        {
            // The activity can't be split if the player has left the screen meanwhile.
            if (activity.Split() is not { } flight)
                return;
            prizes.ForEach(prize => MessageHub.Publish(new ResourcesDroppedEvent(prize)));
            flight.Complete();
            // Completing the activity lets the chart leave the grand prize state and collect the
            // prize.
            activity.Complete();
        }
    }

    /// <summary>
    /// The chart reacts to this only while it waits for input, so a second pick during a request
    /// starts nothing.
    /// </summary>
    public readonly record struct ChestOpenAction(ChestEventChestType ChestType) : IMessage;

    /// <summary>
    /// Carries no value; it only tells the bar to read the visible progress again.
    /// </summary>
    public readonly record struct ChestEventProgressUpdated : IMessage;
}
