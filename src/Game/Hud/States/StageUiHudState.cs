/*
 * Assembles the state chart of a stage's HUD from screens, dialogs, cinematics and the main HUD.
 * Control runs in a circle: a finished screen leads to ReturnToMainHud and on to HudChoice, whose
 * first due row picks the next screen, and the main HUD appears when no row is due. Events in the
 * main HUD lead back to the choice or straight to a screen. AfterRewards puts a wait for flying
 * goods before some of the screens. SetupStates must keep its order, because later steps use
 * vertices that earlier ones have stored.
 */
namespace Pallmere.Game.Hud;

/// <summary>The HUD of a stage. Each time the main HUD returns, a choice checks whether something else must be shown first.</summary>
public abstract partial class StageUiHudState : SharedUiHudState
{
    /// <summary>
    /// These fields start as null and must be filled before the chart runs, because its conditions
    /// and actions read them at that time.
    /// </summary>
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;
    [Install] public IClientTrackingService ClientTrackingService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;

    /// <summary>The most seconds to wait for flying rewards before the next screen.</summary>
    private const double LongestLanding = 3;

    /// <summary>
    /// Set by the clean-up of closed stages and cleared by ForgetChoices, which runs when the main
    /// HUD is loaded or entered. Between two such moments the choice therefore doesn't start a
    /// second clean-up.
    /// </summary>
    private bool _hasCleanedUpStages;

    public required StageStateUiViewTypes StageStateViewTypes { get; init; }

    /// <summary>How the player interacts with the world while the main HUD is visible.</summary>
    public required GameWorldInteractionState GameWorldInteractionState { get; init; }

    protected StageStateUiViewTypes Views => StageStateViewTypes;

    /// <summary>
    /// Looked up again at each read, so it follows a change of the current stage.
    /// </summary>
    protected ZoneStageType StageType => InfoService.Player.Stage.GetStageType(CurrentStage);

    /// <summary>
    /// SetupStates creates the choice, so rows can be added only after that. Since the first row
    /// that is due wins, the place where a row is added decides its priority.
    /// </summary>
    protected IStateChartVertexEditor HudChoice { get; private set; } = null!;

    protected IStateChartStateEditor MergeTwoScreen { get; private set; } = null!;

    protected IStateChartStateEditor DialogChatScreen { get; private set; } = null!;

    /// <summary>Whether a landmark is about to get its last piece, or to be spoken of because it has it. Rewards wait for that.</summary>
    protected virtual bool IsArriving => false;

    /// <summary>Leads to the next dialog as soon as the rewards of its quest have landed in their counters.</summary>
    private IStateChartVertexEditor DueDialog { get; set; } = null!;

    /// <summary>
    /// The nested interaction state handles some views itself. They have to count as routed too,
    /// although this chart has no screen for them.
    /// </summary>
    public override bool Routes(UiViewType view) => base.Routes(view) || GameWorldInteractionState.ViewTypes.Contains(view);

    public override void HideAll()
    {
        HideGameWorldOverlays();
        HideTopHud();
        HideBottomHud();
    }

    protected override void SetupStates()
    {
        base.SetupStates();
        HudChoice = Editor.Choice("HudChoice");
        Enter(LoadMainHud, () => Show(Views.FlyingResourcesFallbackTargetViewType), ShowMainHudAnchors, ForgetChoices);
        ReturnToMainHud.Transition().Target(HudChoice);

        // The order matters from here on. SetupDialogs stores DueDialog, which the choice and the
        // main HUD both target, and SetupStageScreens adds the exit window, whose state
        // SetupMainHud looks up.
        MergeTwoScreen = SetupMergeTwoScreenState();
        SetupDialogs();
        SetupStageScreens();
        var stops = new Stops(SetupLevelUp(), SetupStarRatingReward(), SetupClosedStages(out var kickOut));
        SetupHudChoice(stops, kickOut);
        SetupMainHud(stops);
    }

    protected override void PreloadUiViewTypes(IStateChartDoActivity activity)
    {
        base.PreloadUiViewTypes(activity);
        PreloadUiViewTypes(
            activity, Views.FlyingResourcesFallbackTargetViewType, Views.MainHudProfileViewType, Views.MainHudStorageViewType,
            Views.MainHudUiAnchorsViewType, Views.DynamiteScreenViewType, Views.MainHudDynamiteShopViewType, Views.InfoPanelViewViewType);
    }

    protected virtual void ShowFullMainHud()
    {
        ShowTopHud();
        Show(Views.MainHudMergeTwoViewType);
        // This also hides the elements that don't belong on the current stage type, so the result
        // doesn't depend on what was visible before.
        ShowElements(isTop: false);
    }

    /// <summary>Adds what the HUD's choice shows before any words, because a player has just come home with it.</summary>
    protected virtual void AddArrivals() { }

    /// <summary>
    /// Mirrors ShowTopHud, except that the anchors stay visible. A counter that is added there must
    /// be hidden here as well, or it would remain over the next screen.
    /// </summary>
    protected virtual void HideTopHud()
    {
        Hide(Views.MainHudProfileViewType);
        HideEnergyHud();
        Hide(Shared.MainHudSettingsViewType);
        HideHardCurrencyHud();
        HideSoftCurrencyHud();
        HideShopHud();
        HidePlayerLevelHud();
        HideElements(isTop: true);
    }

    protected virtual void HideBottomHud()
    {
        Hide(
            Views.MainHudStorageViewType, Views.DynamiteScreenViewType, Views.MainHudDynamiteShopViewType,
            Views.MainHudMergeTwoViewType);
        HideElements(isTop: false);
    }

    protected bool HasDialogToShow() => MainHudService.ShouldShowDialog() && CanComeByItself(Views.DialogChatScreenViewType);

    protected void ShowCurrencyHud()
    {
        ShowHardCurrencyHud();
        ShowSoftCurrencyHud();
    }

    /// <summary>
    /// Adds the rows in the order of their priority. If rewards and a new level are due together,
    /// for instance, the reward screen is taken first, and the level is found when control comes
    /// back to the choice. The rows of the tables and the final way to the main HUD are added later
    /// by SetupWires, so they are tried after the ones here.
    /// </summary>
    private void SetupHudChoice(Stops stops, IStateChartVertexEditor kickOut)
    {
        var (activateCinematic, inGameCinematicChoice) = SetupCinematics();
        var warning = Editor.State("AffrontReportDecisionWarning");
        warning.Entry(ShowAffrontDecisionWarningMessage);
        warning.Transition().Target(ReturnToMainHud);
        var survey = AddScreen(
            "RetentionTestSurveyPopup", Views.SurveyPopupViewType, Reach.Origins, HideAll, CloseLoadingScreenAndPublishReadyToPlayEvent);

        Row(() => MainHudService.HasAffrontWarningMessageQueued(), warning);
        var nextMaze = Editor.State("NextMaze");
        nextMaze.Entry(() => LeaveFor(InfoService.Player.MazeEvents.GetActiveEventMazeStage()));
        Row(MainHudService.IsNextMazeWaiting, nextMaze);
        // Without this flag, a clean-up that was refused would be repeated for ever.
        Row(() => MainHudService.HasClosedStages() && (!_hasCleanedUpStages || MainHudService.IsCurrentStageClosed()), stops.ClosedStages);
        // Such a stage needn't count as closed, and the choice for closed stages would then only
        // clean up. The row therefore leads straight to the kick-out.
        Row(() => MainHudService.IsCurrentStageNotPlayable() || MainHudService.IsCurrentStageDisabledByFeatureFlag(), kickOut);
        Row(() => CinematicService.IsCinematicPlaying() && !CinematicService.IsInGameCinematic(), inGameCinematicChoice);
        Row(() => HasRewardsToShow() && !IsArriving, RewardScreen);
        // The place of this call is part of its contract: rows that a derived class adds here come
        // after rewards but before dialogs, films and new levels.
        AddArrivals();
        // A new level comes after the last words of the quest that has brought it, and after the film that follows them.
        Row(HasDialogToShow, DueDialog);
        Row(HasFilmToShow, activateCinematic);
        Row(HasStarRatingRewardToShow, stops.StarRatingReward);
        Row(HasLevelUpToShow, stops.LevelUp);
        // A film was already caught by the earlier row, so an in-game cinematic is playing here.
        // Its target leads directly to the main HUD, which keeps the rows below from interrupting
        // it.
        Row(() => CinematicService.IsCinematicPlaying(), inGameCinematicChoice);
        // The row for films has taken its cases by now, so this one serves a pending in-game
        // cinematic, which thus comes after the star rating reward and the new level.
        Row(() => CinematicService.HasPendingCinematic(), activateCinematic);
        Row(() => CanComeByItself(Views.SurveyPopupViewType) && MainHudService.ShouldShowRetentionTestSurvey(), survey);

        void Row(StateChartConditionDelegate isDue, IStateChartVertexEditor target) =>
            HudChoice.Transition().Condition(isDue).Target(target);
    }

    /// <summary>
    /// Decides which events end the main HUD. Where an event only suggests that something may be
    /// due, it leads to the choice, which weighs all rows again. Where it leads straight to a
    /// screen that may not be due, the condition is checked here, because the choice is bypassed.
    /// </summary>
    private void SetupMainHud(Stops stops)
    {
        MainHud.EventDelayed<ZoneCinematicScheduledEvent>(IsPlayable).Target(HudChoice);
        MainHud.EventDelayed<ZoneCinematicFinishedEvent>().Target(HudChoice);
        MainHud.EventDelayed<CharacterLevelUpOpenEvent>().Target(HudChoice);
        MainHud.On<ZoneAffrontReportDecisionMessageEnqueuedEvent>().Target(HudChoice);
        MainHud.On<ZoneDialogScheduledEvent>().Condition(HasDialogToShow).Target(DueDialog);
        MainHud.EventDelayed<ZoneStageMilestoneQuestGoalsCompletedEvent>()
            .Condition(HasStarRatingRewardToShow)
            .Target(stops.StarRatingReward);
        // The way home opens when the last quest has been handed in, and a dialog may come first.
        MainHud.EventDelayed<ZoneQuestCompletedEvent>().Condition(HasStarRatingRewardToShow).Target(HudChoice);
        MainHud.On<NewsSeenEvent>().Target(HudChoice);
        MainHud.On<ZoneCrmRewardCollectedEvent>().Target(HudChoice);
        MainHud.EventDelayed<OpenRewardScreenCommand>().Condition(HasRewardsToShow).Target(RewardScreen);
        MainHud.On<AndroidBackButtonPressedEvent>().Target(StateOf(Views.OnExitWindowViewType)!);
        // This skips the row with the clean-up flag and asks at once whether the player stands on
        // the closed stage.
        MainHud.On<StageCompleteTimerExpiredEvent>().Target(stops.ClosedStages);
        MainHud.On<ZoneEnergyChangedEvent>(change => MainHudService.ShouldShowLowEnergyOfferScreen(change))
            .Effect(() => ClientTrackingService.SendLowEnergyOfferPopupOpenedTracking()).Target(LowEnergyOfferPopupScreen);
        MainHud.EventDelayed<ZoneCharacterLevelUpInfoEvent>().Condition(HasLevelUpToShow).Target(HudChoice);
        MainHud.EventDelayed<ZoneCollectionCompleteEvent>().Target(HudChoice);

        // The loading screen closes after the HUD has been shown, so the player doesn't see it
        // being put together. Reaching this state means that the choice has nothing more to show,
        // so ForgetChoices makes its rows available for the next round, and AwaitQuiet arranges
        // for those that are still held back.
        Enter(
            MainHud, () => MainHudService.SetMainHudStateActive(true), ShowFullMainHud, () => Show(Views.InfoPanelViewViewType),
            () => MainHudService.StopShowMergeTwoBoardAfterLogin(), () => LoadingScreenService.CloseLoadingScreen(), ForgetChoices,
            AwaitQuiet);
        Leave(MainHud, () => MainHudService.SetMainHudStateActive(false), ResetCameraInertia);
        MainHud.Nest(GameWorldInteractionState.SetupStateChart);
    }

    /// <summary>
    /// Separates two cases. If the current stage is closed, the player sees the kick-out and is
    /// sent home, without a clean-up on this path. If another stage is closed, the clean-up is
    /// requested unseen and control returns to the choice. The kick-out is also handed out by
    /// itself for stages that can't be played for other reasons.
    /// </summary>
    private IStateChartVertexEditor SetupClosedStages(out IStateChartVertexEditor kickOutOfStage)
    {
        var choice = Editor.Choice("IsInClosedStageChoice");
        var kickOut = AddScreenState(
            "KickOutOfStage", Views.KickOutOfStageViewType, closesOnBackKey: true,
            HideAll, CloseLoadingScreenAndPublishReadyToPlayEvent, PrepareKickBecauseStageClosedReason);
        var leave = Editor.State("LeaveStage");
        var cleanUp = Editor.State("CleanUpClosedStages");

        choice.Transition().Condition(() => MainHudService.IsCurrentStageClosed()).Target(kickOut);
        choice.Transition().Target(cleanUp);
        kickOut.Transition().Target(leave);
        leave.Entry(() => LeaveFor(EntityIdConstants.HomeStage));
        Enter(cleanUp, () => _hasCleanedUpStages = true, () => MainHudService.PublishCleanupClosedStagesAction());
        cleanUp.Transition().Target(HudChoice);
        kickOutOfStage = kickOut;
        return choice;
    }

    private IStateChartVertexEditor SetupLevelUp()
    {
        var levelUp =
            AddConfirmedScreen("LevelUpState", Views.LevelUpScreenViewType, HideAll, CloseLoadingScreenAndPublishReadyToPlayEvent);
        KeepOpenCommands(levelUp);
        levelUp.Transition().Target(ReturnToMainHudDelayed);
        // Callers get the waiting vertex instead of the screen, so neither the choice nor the main
        // HUD can open it over flying rewards.
        return AfterRewards("DueLevelUp", levelUp);
    }

    private IStateChartVertexEditor SetupStarRatingReward()
    {
        var view = Views.StarRatingRewardScreenViewType;
        var screen = AddScreen("StarRatingRewardScreen", view, Reach.Origins, HideAll, CloseLoadingScreenAndPublishReadyToPlayEvent);
        CreateHardCurrencyShopSubScreen(screen, view);
        return AfterRewards("DueStarRatingReward", screen);
    }

    private void SetupDialogs()
    {
        var choice = Editor.Choice("DialogScreenChoice");
        AddRoute(Views.DialogScreenViewType, choice, Reach.MainHud);
        // NextUiData must be set before the route is taken. If it is null or holds other data, the
        // condition fails and the ordinary dialog opens.
        choice.Transition().Condition(IsIntroductionDialog).Target(Dialog("IntroductionDialogScreen", Views.DialogScreenViewType));
        choice.Transition().Target(Dialog("DialogScreen", Views.DialogScreenViewType));
        AddRoute(Views.SpeechBubbleViewType, Dialog("SpeechBubbleScreen", Views.SpeechBubbleViewType), Reach.MainHud);

        var chat = Views.DialogChatScreenViewType;
        var help = Views.MergeHelpScreenViewType;
        // The info panel is hidden separately, because neither HideTopHud nor HideBottomHud names
        // it.
        DialogChatScreen = AddConfirmedScreen(
            "DialogChatScreen", chat, HideAll, () => Hide(Views.InfoPanelViewViewType), CancelInteractions,
            CloseLoadingScreenAndPublishReadyToPlayEvent);
        // After a dialog, nothing interrupts its last words or a film that follows them.
        DialogChatScreen.Exit(InterruptionService.KeepQuiet);
        AddRoute(chat, DialogChatScreen, Reach.MainHud);
        AddScreen("MergeHelpScreen", help, Reach.MainHud, HideAll);
        CreateSubScreen(help, chat);
        GiveWayToOtherScreens(DialogChatScreen, chat);
        DialogChatScreen.Transition().Target(ReturnToMainHudDelayed);
        // A chat that is requested by its view takes the route above and doesn't wait for rewards;
        // DueDialog is the way that does.
        DueDialog = AfterRewards("DueDialog", DialogChatScreen, HasDialogToShow);

        IStateChartStateEditor Dialog(string name, UiViewType view)
        {
            // A row in the tables can forbid closing by the back key. Without a row, the key
            // closes the dialog.
            var dialog = AddScreenState(name, view, Wires.Find(view)?.ClosesOnBackKey ?? true, HideAll);
            dialog.Transition().Target(ReturnToMainHud);
            return dialog;
        }
    }

    /// <summary>
    /// Adds a way to the screen that lets flying goods land first, because it would hide their counters or lie under them.
    /// </summary>
    /// <param name="isStillDue">Asked again when they have landed. A new level, for example, comes before the words that it brings.</param>
    private IStateChartVertexEditor AfterRewards(
        string name, IStateChartVertexEditor screen, StateChartConditionDelegate? isStillDue = null)
    {
        var due = Editor.Choice(name);
        var rewardsLand = Editor.State($"{name}RewardsLand");
        // If nothing is flying, this condition fails and the screen opens without delay.
        due.Transition().Condition(() => FindFlyingRewards() != null).Target(rewardsLand);
        due.Transition().Target(screen);
        // The goods fly to the counters at the top, so these must be visible until they have
        // landed.
        Enter(rewardsLand, HideBottomHud, ShowTopHud);
        // The transitions below name no event. They wait for this activity, which the coroutine
        // completes.
        rewardsLand.Do(landing => CoroutineService.StartCoroutine(WaitForRewards(landing)));
        KeepOpenCommands(rewardsLand);
        // This has to be added before the unconditional transition, which would otherwise win each
        // time.
        if (isStillDue != null)
            rewardsLand.Transition().NotCondition(isStillDue).Target(ReturnToMainHud);
        rewardsLand.Transition().Target(screen);
        return due;
    }

    private void SetupStageScreens()
    {
        AddScreen("StorageScreen", Views.StorageScreenViewType, HideAll, ShowHorizontalCurrenciesHudForSoftCurrency)
            .Exit(HideHorizontalCurrenciesHud);
        var dynamiteShop =
            AddScreen("DynamiteShopState", Views.DynamiteShopScreenViewType, HideAll, ShowHorizontalCurrenciesHudForHardCurrency);
        dynamiteShop.Exit(HideHorizontalCurrenciesHud);
        CreateHardCurrencyShopSubScreen(dynamiteShop, Views.DynamiteShopScreenViewType);

        AddScreen("OnExitScreen", Views.OnExitWindowViewType, Reach.MainHud, HideAll);
        AddScreen("BlockedObjectPopup", Views.BlockedPopupViewType, HideAll, DeactivatePlayerControls);
        AddScreen("AdvancedBlockedObjectPopup", Views.AdvancedBlockedPopupViewType, HideAll, DeactivatePlayerControls);
        AddScreen("InventoryPopup", Views.InventoryPopupViewType);
        // The two flags of ShowEnergyHud stand for merge energy and exploration energy, in the
        // order in which ShowTopHud passes them. This popup shows the second one, and the shop
        // below shows both.
        AddScreen("OutOfEnergyPopup", Views.OutOfEnergyPopupViewType, Reach.MainHud, HideAll, ShowHardCurrencyHud,
            () => ShowEnergyHud(false, true));
        AddScreen("ShopPopup", Views.ShopPopupViewType, HideAll, ShowHardCurrencyHud, () => ShowEnergyHud(true, true));
    }

    /// <summary>
    /// The main HUD isn't the only user: modes that keep the top and the wait for landing rewards
    /// call this too, so whatever is added here also appears there.
    /// </summary>
    private void ShowTopHud()
    {
        ShowEnergyHud(MainHudService.ShouldShowMergeEnergyHud(), MainHudService.ShouldShowExplorationEnergyHud());
        ShowMainHudAnchors();
        ShowSettingsHud();
        ShowCurrencyHud();
        ShowShopHud();
        ShowPlayerLevelHud();
        ShowElements(isTop: true);
    }

    /// <summary>Returns whether to show a new level. The last words of the quest that has brought it can still wait for a lesson.</summary>
    private bool HasLevelUpToShow() => MainHudService.HasLevelUpQueued() && !MainHudService.HasDialogAfterCinematic()
        && CanComeByItself(Views.LevelUpScreenViewType);

    /// <summary>
    /// A pending in-game cinematic makes this false even if a film is pending beside it. Both are
    /// then left to the general row for pending cinematics, further down in the choice.
    /// </summary>
    private bool HasFilmToShow() => CinematicService.HasPendingCinematic()
        && !CinematicService.IsCinematicPlaying() && !CinematicService.HasPendingInGameCinematic();

    /// <summary>
    /// The view of the drops can be open without anything in flight, so only a busy one counts.
    /// </summary>
    private ResourceDropsView? FindFlyingRewards() =>
        UiService.GetOpenScreens().OfType<ResourceDropsView>().FirstOrDefault(static drops => drops.IsBusy);

    /// <summary>
    /// Looks once per frame whether the goods have landed, and follows just the view that it found
    /// at the start. It ends when that view is no longer busy, when it is gone, or when the time is
    /// up: a wait that begins at second 10 gives up at second 13. Complete is called in all three
    /// cases, because the state that started the wait would otherwise not move on.
    /// </summary>
    private IEnumerator WaitForRewards(IStateChartDoActivity landing)
    {
        var drops = FindFlyingRewards();
        // IsAlive is asked before IsBusy, because the view may have been destroyed since the last
        // frame.
        for (var end = Time.Now + LongestLanding; Time.Now < end && drops.IsAlive() && drops.IsBusy;)
            yield return null;
        landing.Complete();
    }

    private bool HasStarRatingRewardToShow() =>
        CanComeByItself(Views.StarRatingRewardScreenViewType) && MainHudService.ShouldShowProducerNpcReward();

    private bool IsIntroductionDialog() => NextUiData is NpcDialogViewData { IntroductionDialog: true };

    private void ShowMainHudAnchors() => Show(Views.MainHudUiAnchorsViewType);

    /// <summary>
    /// The camera would otherwise keep gliding behind the screen that replaces the main HUD. If
    /// there is no camera, nothing happens.
    /// </summary>
    private void ResetCameraInertia() => GameWorldReferenceService.GameCamera?.SetCameraInertia(Vector3.Zero);

    private void CancelInteractions() => InteractionQueueService.CancelCurrentActionAndClearInteractionQueue();

    /// <summary>
    /// The same text serves a stage that isn't playable or is switched off by a feature flag,
    /// because those cases enter the same state.
    /// </summary>
    private void PrepareKickBecauseStageClosedReason() =>
        NextUiData = new GenericPopupViewData { BodyTextLocaKey = "KickReason.StageClosed" };

    /// <summary>
    /// The states that call this on entry have no transition of their own, so the HUD relies on the
    /// stage switch to move on.
    /// </summary>
    private void LeaveFor(EntityId stage) => MessageHub.PublishDeferred(new ZoneState.RequestStageSwitchAction(stage));

    /// <summary>
    /// The popup belongs to the system popups and not to the chart, so the state that opens it
    /// doesn't wait for an answer. The acknowledgement is published when the player presses the
    /// button, not when the message appears.
    /// </summary>
    private void ShowAffrontDecisionWarningMessage() => SystemPopupService.OpenGenericPopup(new GenericPopupViewData
    {
        BodyTextLocaKey = InfoService.Player.AffrontReportDecisionMessageInfo.GetAffrontReportDecisionMessage(),
        OptionalGreenButtonTextLocaKey = "ButtonTexts.ok",
        OptionalGreenButtonCallback = () => MessageHub.Publish(new ZoneAcknowledgeReportDecisionMessageAction()),
    });

    /// <summary>The vertices to which both the choice and the main HUD lead.</summary>
    private readonly record struct Stops(
        IStateChartVertexEditor LevelUp, IStateChartVertexEditor StarRatingReward, IStateChartVertexEditor ClosedStages);
}
