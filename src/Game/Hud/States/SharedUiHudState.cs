using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Hud;

/// <summary>
/// The part of the HUD's chart that all stages share. Code never opens a screen of a stage directly: it publishes a command, and this chart
/// decides whether to accept it, hides the HUD, and finds the way back.
/// </summary>
public abstract partial class SharedUiHudState : GameState, IStageUiHudState
{
    private const string ShopClosedKey = "ui.mainHud.shopClosed";

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IInterruptionService InterruptionService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IInfoService InfoService = null!;

    private int _uiCounter;

    public required SharedStateUiViewTypes SharedStateViewTypes { get; init; }

    public required HudWires Wires { get; init; }

    protected SharedStateUiViewTypes Shared => SharedStateViewTypes;

    /// <summary>The level of the chart that contains all screens.</summary>
    protected IStateChartEditor Editor { get; private set; } = null!;

    /// <summary>The state around all others. It is active as long as the player is on the stage.</summary>
    protected IStateChartStateEditor StageHud { get; private set; } = null!;

    protected IStateChartStateEditor LoadMainHud { get; private set; } = null!;

    protected IStateChartStateEditor ReturnToMainHud { get; private set; } = null!;

    protected IStateChartStateEditor ReturnToMainHudDelayed { get; private set; } = null!;

    protected IStateChartStateEditor MainHud { get; private set; } = null!;

    protected IStateChartStateEditor RewardScreen { get; private set; } = null!;

    protected IStateChartStateEditor LowEnergyOfferPopupScreen { get; private set; } = null!;

    protected EntityId CurrentStage => InfoService.Player.Stage.CurrentStage;

    public sealed override void SetupStateChart(IStateChartEditor editor)
    {
        StageHud = editor.State("StageHud");
        editor.Initial().Transition().Target(StageHud);
        Editor = StageHud.Nest();
        _routes.Clear();
        SetupStates();
        SetupWires();
        SetupScreenChoice();
    }

    public abstract void HideAll();

    public void PreloadUiWithActivity(IStateChartDoActivity activity)
    {
        _uiCounter = 0;
        PreloadUiViewTypes(activity);
        activity.Complete();
    }

    /// <summary>Adds the states that this chart needs in addition to the tables. Derived charts add their own.</summary>
    protected virtual void SetupStates()
    {
        var focusCamera = Editor.State("FocusCamera");
        LoadMainHud = Editor.State("LoadMainHud");
        ReturnToMainHud = Editor.State("ReturnToMainHud");
        ReturnToMainHudDelayed = Editor.State("ReturnToMainHudDelayed");
        MainHud = Editor.State("MainHud");
        SetupRouting();

        Editor.Initial().Transition().Target(focusCamera);
        focusCamera.Entry(FocusCamera);
        focusCamera.Transition().Target(LoadMainHud);
        LoadMainHud.Entry(PublishLoadMainHudStateEvent);
        LoadMainHud.Transition().Target(ReturnToMainHud);
        KeepOpenCommands(ReturnToMainHudDelayed);
        ReturnToMainHudDelayed.TransitionDelayed(ReturnToMainHud);

        MainHud.On<OpenUiCommand>(TakeInMainHud).Target(ScreenChoice);
        MainHud.Entry(ForgetKeptCommand);
        Enter(MainHud, ActivatePlayerControls, ShowGameWorldOverlays, ShowGameWorldHighlights, PublishEnterMainHudStateEvent);
        Leave(MainHud, HideGameWorldHighlights, HideGameWorldOverlays, DeactivatePlayerControls);

        StageHud.EventEffect<OpenUiCommand>(OnAnyOpenCommand);
        SetupSharedScreens();
    }

    /// <summary>Adds the states for the rows of the tables, after all others.</summary>
    protected abstract void SetupWires();

    protected virtual Vector3 CameraFocusTarget()
    {
        if (GameWorldReferenceService.PlayerCharacter is { } player && player.IsAlive())
            return player.Transform.Position;
        return InfoService.Stage.Location.GetStartPosition(CurrentStage).ToVector3();
    }

    protected virtual void PreloadUiViewTypes(IStateChartDoActivity activity) => PreloadUiViewTypes(
        activity, Shared.DummyScreenViewType, Shared.PlayerControlsViewType, Shared.MainHudSettingsViewType,
        Shared.MainHUDResourceDropsViewType, Shared.MainHudHardCurrencyViewType, Shared.MainHudSoftCurrencyViewType,
        Shared.MainHudHorizontalCurrenciesViewType, Shared.HighlightOverlayViewType, Shared.HudHighlightOverlayViewType,
        Shared.MainHudSettingsViewType);

    protected void PreloadUiViewTypes(IStateChartDoActivity activity, params UiViewType[] views)
    {
        foreach (var view in views.Where(static view => view.HasTemplate))
            PreloadUiViewType(view, activity);
    }

    protected static void Enter(IStateChartStateEditor state, params StateChartAction[] actions) => Array.ForEach(actions, state.Entry);

    protected static void Leave(IStateChartStateEditor state, params StateChartAction[] actions) => Array.ForEach(actions, state.Exit);

    protected void CloseLoadingScreenAndPublishReadyToPlayEvent()
    {
        MainHudService.StopShowMergeTwoBoardAfterLogin();
        LoadingScreenService.CloseLoadingScreen();
        MessageHub.Publish(new ReadyToPlayEvent());
    }

    protected void SwitchToDefaultCamera() => MessageHub.Publish(new SwitchToDefaultCameraEvent());

    private void SetupSharedScreens()
    {
        CreateHardCurrencyShopSubScreen(AddScreen("ProfileScreen", Shared.ProfileScreenViewType, HideAll), Shared.ProfileScreenViewType);
        AddScreen("RenameScreen", Shared.RenameScreenViewType, HideAll);
        SetupHardCurrencyShop();

        var energyShop = AddScreen(
            "EnergyShop", Shared.EnergyShopViewType, HideAll, ShowHorizontalCurrenciesHudForHardCurrency,
            () => Show(Shared.MainHudEnergyViewType, new EnergyBarHudView.UiData(false, true, LeadsToShop: false)));
        CreateHardCurrencyShopSubScreen(energyShop, Shared.EnergyShopViewType);
        Leave(energyShop, HideEnergyHud, HideHorizontalCurrenciesHud);

        RewardScreen =
            AddConfirmedScreen("RewardScreen", Shared.RewardScreenViewType, CloseLoadingScreenAndPublishReadyToPlayEvent, HideAll);
        KeepOpenCommands(RewardScreen);
        RewardScreen.Transition().Target(ReturnToMainHudDelayed);

        AddScreen("SettingsScreen", Shared.SettingsScreenViewType, HideAll);
        CreateSubScreen(Shared.SettingsAccountSettingsScreenViewType, Shared.SettingsScreenViewType);
        CreateSubScreen(Shared.SettingsSignUpLoginScreenViewType, Shared.SettingsScreenViewType);

        LowEnergyOfferPopupScreen = AddScreen("LowEnergyOfferPopupScreen", Shared.LowEnergyOfferPopupViewType, HideAll);
    }

    /// <summary>What the player has bought is shown before the screen that led to the shop opens again.</summary>
    private void SetupHardCurrencyShop()
    {
        var view = Shared.HardCurrencyShopViewType;
        var shop = AddConfirmedScreen("HardCurrencyShop", view, HideAll, ShowHorizontalCurrenciesForCashShop);
        var checkRewards = Editor.Choice("CheckRewards");
        shop.Exit(HideHorizontalCurrenciesHud);
        shop.Transition().Target(checkRewards);
        AddRoute(view, shop, Reach.Anywhere);
        GiveWayToOtherScreens(shop, view);
        ShowRewardsOn<OpenRewardScreenCommand>();
        ShowRewardsOn<CashShopPurchaseCancelledEvent>();
        ShowRewardsOn<CloseUiCommand>();
        checkRewards.Transition().Condition(() => _origins.Count > 0 && HasRewardsToShow()).Target(IntermediateRewardScreen);
        checkRewards.Transition().Target(ReturnToOrigin);

        void ShowRewardsOn<T>()
            where T : IMessage =>
            shop.EventDelayed<T>().Condition(MayInterruptShop).Effect(() => Remember(view)).Target(IntermediateRewardScreen);
    }

    /// <summary>
    /// The goods of an earlier payment can come during a visit to the shop. They don't interrupt the next purchase or the notice about it,
    /// nor an offer that fills the shop, which can be gone when the player returns.
    /// </summary>
    private bool MayInterruptShop() => HasRewardsToShow() && !ShopServiceWrapper.IsBuying
        && !UiService.GetOpenScreens().Any(static screen => screen is GenericPopupView or CashShopView { IsFullScreen: true });

    private void OnAnyOpenCommand(OpenUiCommand command)
    {
        var view = command.ViewType;
        if (Wires.Overlays.Contains(view))
            UiService.OpenUi(view, command.Data);
        else if (view == Shared.HardCurrencyShopViewType && !ShopServiceWrapper.IsActive)
            MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(ShopClosedKey), SpawnPositions.Center, DiscardDuplicates: true));
        else if (Routes(view))
            TickProvider.TriggerDelayed(() => TickProvider.TriggerDelayed(() => ReportUnlessOpened(command)));
        else
            ReportMissingRow(view);
    }

    /// <summary>
    /// Reports a missing row to the developer of the screen. It isn't logged as an error, because that would end the session of a player
    /// who has done nothing wrong.
    /// </summary>
    private void ReportMissingRow(UiViewType view)
    {
        var fault = $"No state of {Name} opens {view}. A screen needs a row in the HUD's tables: content.Hud.Screen(\"{view}\")";
        if (ApplicationHelper.IsDevelopmentBuild)
            CoreLogger.Error(fault);
        else
            CoreLogger.Warning(fault);
    }

    /// <summary>
    /// Reports a refused command. This is called with a delay, because some states only open their view in the next late update.
    /// </summary>
    private void ReportUnlessOpened(OpenUiCommand command)
    {
        if (command != _keptCommand && !UiService.IsUiCurrentlyOpen(command.ViewType))
            CoreLogger.Verbose(PallmereClientLoggerCategory.PallmereClient_Main, $"{Name} refused to open {command.ViewType} for now.");
    }

    private void FocusCamera()
    {
        SwitchToDefaultCamera();
        GameWorldReferenceService.GameCamera?.MoveCameraTarget(CameraFocusTarget(), 0, Eases.OutQuad);
    }

    private void PublishLoadMainHudStateEvent() => MessageHub.Publish(new LoadMainHudStateEnteredEvent());

    private void PublishEnterMainHudStateEvent() => MessageHub.Publish(new MainHudStateEnteredEvent());

    private void PreloadUiViewType(UiViewType viewType, IStateChartDoActivity parentActivity)
    {
        var share = parentActivity.Split();
        CoroutineService.StartCoroutine(UiService.PreloadUi(_uiCounter++, viewType, () =>
        {
            MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Small));
            share?.Complete();
        }));
    }
}
