/*
 * Holds the state behind the main HUD and answers what it may show next. StartService connects
 * messages to handlers that change this state or publish actions, and it runs CheckKeys once per
 * frame. StopService undoes both. The questions are worked out anew at each call from the player's
 * data, other services and State, so nothing has to be refreshed after a stage switch. The screen
 * flags hold what callers last reported through the setters. IsCinematicRunning is the shared gate
 * that keeps dialogs, surveys and building steps from interrupting a film or a lesson.
 */
using static Pallmere.Game.Hud.HudHorizontalCurrenciesView;

namespace Pallmere.Game.Hud;

public sealed class MainHudServiceState : IServiceData
{
    /// <summary>
    /// The milestones whose rewards were requested. The request is handled later, and the HUD may open again before that.
    /// </summary>
    public HashSet<EntityId> ClaimedMilestones { get; } = [];

    /// <summary>
    /// Rewards leave in the order in which they came. They stay here while PrizeToPlace is set.
    /// </summary>
    public Queue<RewardScreenViewData> RewardsData { get; } = new();

    /// <summary>
    /// Key.None means that nothing is pending. There is room for one collection, so a second one
    /// completed before the first was seen replaces it.
    /// </summary>
    public Key ReadyToCollectCollectionId;

    /// <summary>The prize that the player places as soon as the farm is visible.</summary>
    public Key PrizeToPlace;
    public bool IsMainHudStateActive;
    public bool IsChestEventScreenActive;
    public bool IsTileEventScreenActive;
    public bool ShowMergeTwoBoardAfterLogin;
    public bool IsMergeTwoScreenActive;

    /// <summary>Whether a text field was selected when this frame began.</summary>
    public bool WasTyping;
}

/// <inheritdoc cref="IMainHudService"/>
public sealed partial class MainHudService : BaseService<MainHudServiceState>, IMainHudService
{
    /// <summary>
    /// The name under which the answer is stored on the device. With another text, players who have
    /// seen the survey would get it again.
    /// </summary>
    public const string RetentiontestSurveyPopupSeen = "RetentionTestSurveyPopupSeen";

    /// <summary>
    /// Inclusive: level 14 still counts as a newcomer's level, level 15 doesn't.
    /// </summary>
    private const int LastLevelWithoutSurvey = 14;

    [Install] private IInfoService _infoService = null!;
    [Install] private IMessageHubService _messageHub = null!;
    [Install] private IUiServiceWrapper _uiService = null!;
    [Install] private ISystemPopupService _systemPopupService = null!;
    [Install] private ICinematicService _cinematicService = null!;
    [Install] private IInputRestrictionService _inputRestrictionService = null!;
    [Install] private ITimeProvider _timeProvider = null!;
    [Install] private ITickProvider _tickProvider = null!;
    [Install] private IFeatureFlagService _featureFlagService = null!;
    [Install] private IRiftsService _riftsService = null!;
    [Install] private IAffrontService _affrontService = null!;
    [Install] private IDialogService _dialogService = null!;
    [Install] private ILocalPersistenceService _localPersistenceService = null!;
    [Install] private IInterruptionService _interruptionService = null!;
    [Install] private IWorldObjectSelectionService _worldObjectSelectionService = null!;
    [Install] private IGameWorldOverlayService _gameWorldOverlayService = null!;

    public required UiViewType NetworkStatusScreen { get; init; }

    public required UiViewType GfxDebugScreen { get; init; }

    public required UiViewType StatisticsScreen { get; init; }

    public required UiViewType MissingResourcesPopUp { get; init; }

    public required UiViewType MissingBuildingPopUp { get; init; }

    public required UiViewType PremiumConfirmPopUp { get; init; }

    public required UiViewType HorizontalCurrenciesHud { get; init; }

    public Key ReadyToCollectCollectionId => State.ReadyToCollectCollectionId;

    private IZonePlayerInfo Player => _infoService.Player;

    private DateTime Now => _timeProvider.GetDateTimeNow();

    private EntityId CurrentStage => Player.Stage.CurrentStage;

    private bool IsAtHome => CurrentStage == EntityIdConstants.HomeStage;

    public void OpenMissingResourcesPopUp(IUiData viewData) => _uiService.OpenUi(MissingResourcesPopUp, viewData);

    public void CloseMissingResourcesPopUp() => _uiService.CloseUi(MissingResourcesPopUp);

    public void OpenConfirmationPopUp(IUiData uiData) => _uiService.OpenUi(PremiumConfirmPopUp, uiData);

    public void CloseConfirmationPopUp() => _uiService.CloseUi(PremiumConfirmPopUp);

    public void OpenMissingBuildingPopUp(IUiData viewData) => _uiService.OpenUi(MissingBuildingPopUp, viewData);

    public void CloseMissingBuildingPopUp() => _uiService.CloseUi(MissingBuildingPopUp);

    /// <summary>
    /// The result describes the moment before the call. It is false when this call opens the HUD,
    /// so a caller can tell whether the currency was visible already. An open HudHardCurrencyView
    /// counts as well, and then no second display is opened.
    /// </summary>
    public void OpenHorizontalHardCurrencyHud(out bool isCurrentlyOpen)
    {
        isCurrentlyOpen = _uiService.IsUiCurrentlyOpen(HorizontalCurrenciesHud)
            || _uiService.GetOpenScreens().Any(static screen => screen is HudHardCurrencyView);
        if (!isCurrentlyOpen)
            _uiService.OpenUi(HorizontalCurrenciesHud, new HorizontalCurrenciesViewData(ViewOptions.HardCurrency));
    }

    public void CloseHorizontalHardCurrencyHud() => _uiService.CloseUi(HorizontalCurrenciesHud);

    public void ToggleNetworkStatusScreen() => ToggleScreen(NetworkStatusScreen);

    public void ToggleGfxDebugScreen() => ToggleScreen(GfxDebugScreen);

    /// <summary>
    /// Wider than its name: restricted input counts even without a film. IsFilmRunning, which the
    /// keys use, is narrower and leaves out in-game cinematics.
    /// </summary>
    public bool IsCinematicRunning() => _cinematicService.IsCinematicPlaying() || _inputRestrictionService.HasActiveInputRestrictions();

    public bool HasAffrontWarningMessageQueued() => _affrontService.HasReportMessage();

    /// <summary>
    /// The pattern also covers a missing list, which counts as no level-up.
    /// </summary>
    public bool HasLevelUpQueued() => Player.LevelXp.UnconfirmedLevelUps is { Count: > 0 };

    public bool HasCollectionCompletePending() => State.ReadyToCollectCollectionId != Key.None;

    public void MarkCompleteCollectionAsSeen() => State.ReadyToCollectCollectionId = Key.None;

    /// <summary>
    /// Never true together with HasDialogAfterCinematic, because the two need opposite results of
    /// IsCinematicRunning. While news is showing without a film, both are false and the dialog
    /// waits.
    /// </summary>
    public bool ShouldShowDialog() => !IsCinematicRunning() && !_interruptionService.IsShowingNews() && _dialogService.HasPendingDialog();

    public bool HasDialogAfterCinematic() => IsCinematicRunning() && _dialogService.HasPendingDialog();

    public bool ShouldShowProducerNpcReward()
    {
        // The person whom the player has helped says goodbye first. Otherwise the missing piece would be home before it is handed over.
        if (IsCinematicRunning() || IsAtHome || HasQuestToHandIn(CurrentStage))
            return false;
        // EntityId.Invalid means that there is no landmark quest. ClaimMilestoneQuests leaves this
        // same quest alone, so that it is still unclaimed when this check is made.
        var quest = _infoService.GetLandmarkQuest();
        var milestones = _infoService.Stage.StageMilestones;
        return quest != EntityId.Invalid && !milestones.IsQuestClaimed(quest) && milestones.IsQuestClaimable(quest);
    }

    public bool HasScheduledProgressionBuildingUpgradeStep() =>
        !IsCinematicRunning() && _infoService.Stage.VisualProgressionBuildingInfo.HasPendingUpgradeStep();

    public bool ShouldShowRetentionTestSurvey()
    {
        // A newcomer meets both conditions. A character three hours old at level 15 can get the
        // survey, and so can one two days old at level 5.
        var isNewcomer = Now - Player.CharacterState.CreationTime < TimeSpan.FromDays(1) && Player.LevelXp.Level <= LastLevelWithoutSurvey;
        return !IsCinematicRunning() && !isNewcomer && !_localPersistenceService.GetBool(RetentiontestSurveyPopupSeen, false);
    }

    public void SetRetentionTestSurveySeen() => _localPersistenceService.SetBool(RetentiontestSurveyPopupSeen, true);

    public bool IsMainHudStateActive() => State.IsMainHudStateActive;

    public void SetMainHudStateActive(bool isActive) => State.IsMainHudStateActive = isActive;

    public bool IsChestEventScreenActive() => State.IsChestEventScreenActive;

    public void SetChestEventScreenActiveState(bool isActive) => State.IsChestEventScreenActive = isActive;

    public void SetTileEventScreenActiveState(bool isActive) => State.IsTileEventScreenActive = isActive;

    public bool IsMergeTwoScreenActive() => State.IsMergeTwoScreenActive;

    public void SetMergeTwoScreenActive(bool isActive) => State.IsMergeTwoScreenActive = isActive;

    /// <summary>
    /// Together with ShouldShowExplorationEnergyHud, at least one energy display is wanted in each
    /// case. At home with the merge screen closed it is both, away from home with it closed only
    /// exploration, and with it open only merge.
    /// </summary>
    public bool ShouldShowMergeEnergyHud() => IsAtHome || State.IsMergeTwoScreenActive;

    public bool ShouldShowExplorationEnergyHud() => !State.IsMergeTwoScreenActive;

    public bool ShouldShowMergeTwoBoardAfterLogin() => State.ShowMergeTwoBoardAfterLogin;

    /// <summary>
    /// Calling this away from home changes nothing, and a flag that is already set stays set. Only
    /// StopShowMergeTwoBoardAfterLogin clears it.
    /// </summary>
    public void SetShowMergeTwoBoardAfterLoginInHomeStage() => State.ShowMergeTwoBoardAfterLogin |= IsAtHome;

    public void StopShowMergeTwoBoardAfterLogin() => State.ShowMergeTwoBoardAfterLogin = false;

    // Returns whether any stage is closed. It is false while a new rift is being generated, whose stage still counts as closed from the
    // last time.
    public bool HasClosedStages() => !_riftsService.IsGeneratingRift && Player.Stage.HasClosedStages(Now);

    public bool IsCurrentStageClosed() => Player.Stage.IsStageClosed(CurrentStage, Now);

    /// <summary>
    /// True when the player stands in a maze that can't be played any more while the active event
    /// has one that can. HasActiveEvent comes first, so the event's stage is only requested when
    /// there is an event.
    /// </summary>
    public bool IsNextMazeWaiting() =>
        Player.Stage.GetStageType(CurrentStage) == ZoneStageType.MazeEventStage && IsCurrentStageNotPlayable()
        && Player.MazeEvents.HasActiveEvent() && Player.Stage.IsStagePlayable(Player.MazeEvents.GetActiveEventMazeStage(), Now);

    public bool IsCurrentStageNotPlayable() => !Player.Stage.IsStagePlayable(CurrentStage, Now);

    /// <summary>
    /// The pattern covers both stage types before the flag is checked, so other stages are never
    /// disabled here.
    /// </summary>
    public bool IsCurrentStageDisabledByFeatureFlag() =>
        Player.Stage.GetStageType(CurrentStage) is ZoneStageType.ProceduralStage or ZoneStageType.RiftTreasureStage
        && !_featureFlagService.IsFeatureEnabled(GameFeatureFlags.RIFTS);

    public void PublishCleanupClosedStagesAction() => _messageHub.Publish(new ZoneCleanupClosedStagesAction());

    /// <summary>
    /// The messages are registered under this service, which lets UnsubscribeAll remove the lambdas
    /// too. The tick subscription is separate and has to be removed with the same trigger type.
    /// </summary>
    protected override void StartService()
    {
        _messageHub.Subscribe<OpenRewardScreenCommand>(OnOpenRewardScreen, this);
        _messageHub.Subscribe<ZoneQuestCompletedEvent>(OnQuestCompleted, this);
        // A prize may have been chosen on another stage, so each entry into the main HUD is a
        // chance to place it.
        _messageHub.Subscribe<MainHudStateEnteredEvent>(_ => PlaceWaitingPrize(), this);
        _messageHub.Subscribe<ZoneCollectionCompleteEvent>(complete => State.ReadyToCollectCollectionId = complete.CollectionId, this);
        _messageHub.Subscribe<ZoneCrmRewardCollectedEvent>(OnCrmRewardCollected, this);
        _messageHub.Subscribe<ZoneChestEventChestCollectedEvent>(OnEventChestCollected, this);
        _messageHub.Subscribe<ZoneLootCollectedEvent>(OnLootCollected, this);
        _messageHub.Subscribe<ZoneStageMilestoneQuestGoalsCompletedEvent>(_ => ClaimMilestoneQuests(), this);
        // A later version may count something as complete that the player did long ago on another stage.
        _messageHub.Subscribe<StageActivatedEvent>(_ => ClaimMilestoneQuests(), this);
        _messageHub.Subscribe<ZoneStageMilestoneRewardClaimedEvent>(OnMilestoneRewardClaimed, this);
        _messageHub.Subscribe<CashShopReceivedServerConfirmationEvent>(OnPurchaseConfirmed, this);
        _messageHub.Subscribe<PiggyBankShopOfferPurchaseServerConfirmationEvent>(bank => GiveThanks([bank.Reward]), this);
        // CheckKeys remembers the typing state for its next run. It has to run once per frame, or
        // that state would no longer be the one from the beginning of the frame.
        _tickProvider.Subscribe(CheckKeys, SubscriptionOrigin.System, TriggerType.OncePerLateUpdateEndOfFrame);
    }

    protected override void StopService()
    {
        _messageHub.UnsubscribeAll(this);
        _tickProvider.Unsubscribe(CheckKeys, TriggerType.OncePerLateUpdateEndOfFrame);
    }

    /// <summary>
    /// A quest that is still shown although its conditions are met is waiting to be handed in.
    /// </summary>
    private bool HasQuestToHandIn(EntityId stage) =>
        Player.QuestsInfo.GetShownQuestsOn(stage).Exists(Player.QuestsInfo.AreAllConditionsMet);

    /// <summary>
    /// Requests the points of finished milestone quests on the current stage. The landmark quest is
    /// left out, because ShouldShowProducerNpcReward handles it. Their rewards come back later
    /// through OnMilestoneRewardClaimed.
    /// </summary>
    private void ClaimMilestoneQuests()
    {
        if (IsAtHome)
            return;
        var kept = _infoService.GetLandmarkQuest();
        var milestones = _infoService.Stage.StageMilestones;
        foreach (var quest in milestones.GetAllQuests(CurrentStage))
        {
            // Add has to be the last condition. It returns false for a quest that was requested
            // before, which prevents a second request. If it came earlier, a quest that isn't
            // claimable yet would be recorded and then skipped once it is.
            if (quest.QuestId != kept && milestones.IsQuestClaimable(quest.QuestId) && State.ClaimedMilestones.Add(quest.QuestId))
                _messageHub.PublishDeferred(new ZoneStageMilestoneClaimPointAction { QuestId = quest.QuestId });
        }
    }

    private void ToggleScreen(UiViewType screen)
    {
        if (_uiService.IsUiCurrentlyOpen(screen))
            _uiService.CloseUi(screen);
        else
            _uiService.OpenUi(screen);
    }
}
