using static Pallmere.Game.Hud.HudHorizontalCurrenciesView;

namespace Pallmere.Game.Hud;

public sealed class MainHudServiceState : IServiceData
{
    /// <summary>
    /// The milestones whose rewards were requested. The request is handled later, and the HUD may open again before that.
    /// </summary>
    public HashSet<EntityId> ClaimedMilestones { get; } = [];

    public Queue<RewardScreenViewData> RewardsData { get; } = new();

    public Key ReadyToCollectCollectionId;

    /// <summary>The prize that the player places as soon as the farm is visible.</summary>
    public Key PrizeToPlace;
    public bool IsMainHudStateActive;

    /// <summary>Runs while the player looks at newly unveiled ground or at something just finished.</summary>
    public TimedTask NewsTask;

    public DateTime QuietUntil;

    /// <summary>The time since which an announcement has been waiting.</summary>
    public DateTime? WaitingSince;
    public TimedTask QuietTask;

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
    public const string RetentiontestSurveyPopupSeen = "RetentionTestSurveyPopupSeen";

    private const string EndOfStoryKey = "EndOfStory";

    private const int LastLevelWithoutSurvey = 14;
    private const float NewsSeconds = 2.5f;
    private const float SecondsUntilHandIsFree = 0.3f;
    private const double SecondsBetweenClicks = 1;

    private static readonly TimeSpan LandmarkCelebration = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan TimeBetweenAnnouncements = TimeSpan.FromMinutes(3);
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(6);

    [Install] private IInfoService _infoService = null!;
    [Install] private IMessageHubService _messageHub = null!;
    [Install] private IUiServiceWrapper _uiService = null!;
    [Install] private ISystemPopupService _systemPopupService = null!;
    [Install] private ICinematicService _cinematicService = null!;
    [Install] private IInputRestrictionService _inputRestrictionService = null!;
    [Install] private ITimeProvider _timeProvider = null!;
    [Install] private ITickProvider _tickProvider = null!;
    [Install] private ITimedTaskService _timedTaskService = null!;
    [Install] private IFeatureFlagService _featureFlagService = null!;
    [Install] private IRiftsService _riftsService = null!;
    [Install] private IAffrontService _affrontService = null!;
    [Install] private IDialogService _dialogService = null!;
    [Install] private ILocalPersistenceService _localPersistenceService = null!;
    [Install] private IStoryProgress _storyProgress = null!;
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

    private DateTime EndOfQuiet =>
        State.WaitingSince + LongestWait is { } limit && limit < State.QuietUntil ? limit : State.QuietUntil;

    /// <summary>
    /// The time until which nothing interrupts the player after the end of the story. It is kept when the game restarts, and ignored if the
    /// clock was set back.
    /// </summary>
    private DateTime EndOfSilence =>
        _localPersistenceService.GetTime(EndOfStoryKey, "end of story") is { } lastWord && lastWord <= Now
            ? lastWord + TimeBetweenAnnouncements
            : default;

    private bool IsAtHome => CurrentStage == EntityIdConstants.HomeStage;

    private bool IsFeast => _storyProgress.IsFeast && !HudStages.Events.Has(Player.Stage.GetStageType(CurrentStage));

    public void OpenMissingResourcesPopUp(IUiData viewData) => _uiService.OpenUi(MissingResourcesPopUp, viewData);

    public void CloseMissingResourcesPopUp() => _uiService.CloseUi(MissingResourcesPopUp);

    public void OpenConfirmationPopUp(IUiData uiData) => _uiService.OpenUi(PremiumConfirmPopUp, uiData);

    public void CloseConfirmationPopUp() => _uiService.CloseUi(PremiumConfirmPopUp);

    public void OpenMissingBuildingPopUp(IUiData viewData) => _uiService.OpenUi(MissingBuildingPopUp, viewData);

    public void CloseMissingBuildingPopUp() => _uiService.CloseUi(MissingBuildingPopUp);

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

    public bool IsCinematicRunning() => _cinematicService.IsCinematicPlaying() || _inputRestrictionService.HasActiveInputRestrictions();

    public bool HasAffrontWarningMessageQueued() => _affrontService.HasReportMessage();

    public bool HasLevelUpQueued() => Player.LevelXp.UnconfirmedLevelUps is { Count: > 0 };

    public bool HasCollectionCompletePending() => State.ReadyToCollectCollectionId != Key.None;

    public void MarkCompleteCollectionAsSeen() => State.ReadyToCollectCollectionId = Key.None;

    public bool IsShowingNews() => State.NewsTask.IsValid && !_cinematicService.HasPendingCinematic();

    public bool IsPlayerBusy() => InputQueue.IsAnyHeld || Time.SinceStart - InputQueue.LastAction < SecondsBetweenClicks
        || _uiService.GetOpenScreens().Any(static screen => screen is TextUserFeedbackView { IsShowingText: true });

    public bool IsKeepingQuiet() => IsKeepingSilence() || Now < EndOfQuiet;

    public bool IsKeepingSilence() => IsFeast || Now < EndOfSilence;

    public void KeepQuiet() => KeepQuiet(TimeBetweenAnnouncements);

    public void Announce()
    {
        State.WaitingSince = null;
        KeepQuiet();
    }

    public void AwaitQuiet(bool isAwaited)
    {
        _timedTaskService.RemoveTask(ref State.QuietTask);
        // The feast ends with a film, after which the HUD chooses again by itself.
        isAwaited &= !IsFeast;
        State.WaitingSince = isAwaited ? State.WaitingSince ?? Now : null;
        if (isAwaited)
            State.QuietTask = _timedTaskService.AddTask(EndOfSilence > EndOfQuiet ? EndOfSilence : EndOfQuiet, _ => LookAgain());
    }

    public void AwaitRest()
    {
        _timedTaskService.RemoveTask(ref State.QuietTask);
        State.QuietTask = _timedTaskService.AddTask(SecondsUntilHandIsFree, _ => LookAgain());
    }

    public bool ShouldShowDialog() => !IsCinematicRunning() && !IsShowingNews() && _dialogService.HasPendingDialog();

    public bool HasDialogAfterCinematic() => IsCinematicRunning() && _dialogService.HasPendingDialog();

    public bool ShouldShowProducerNpcReward()
    {
        // The person whom the player has helped says goodbye first. Otherwise the missing piece would be home before it is handed over.
        if (IsCinematicRunning() || IsAtHome || HasQuestToHandIn(CurrentStage))
            return false;
        var quest = _infoService.GetLandmarkQuest();
        var milestones = _infoService.Stage.StageMilestones;
        return quest != EntityId.Invalid && !milestones.IsQuestClaimed(quest) && milestones.IsQuestClaimable(quest);
    }

    public bool HasScheduledProgressionBuildingUpgradeStep() =>
        !IsCinematicRunning() && _infoService.Stage.VisualProgressionBuildingInfo.HasPendingUpgradeStep();

    public bool ShouldShowRetentionTestSurvey()
    {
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

    public bool ShouldShowMergeEnergyHud() => IsAtHome || State.IsMergeTwoScreenActive;

    public bool ShouldShowExplorationEnergyHud() => !State.IsMergeTwoScreenActive;

    public bool ShouldShowMergeTwoBoardAfterLogin() => State.ShowMergeTwoBoardAfterLogin;

    public void SetShowMergeTwoBoardAfterLoginInHomeStage() => State.ShowMergeTwoBoardAfterLogin |= IsAtHome;

    public void StopShowMergeTwoBoardAfterLogin() => State.ShowMergeTwoBoardAfterLogin = false;

    // Returns whether any stage is closed. It is false while a new rift is being generated, whose stage still counts as closed from the
    // last time.
    public bool HasClosedStages() => !_riftsService.IsGeneratingRift && Player.Stage.HasClosedStages(Now);

    public bool IsCurrentStageClosed() => Player.Stage.IsStageClosed(CurrentStage, Now);

    public bool IsNextMazeWaiting() =>
        Player.Stage.GetStageType(CurrentStage) == ZoneStageType.MazeEventStage && IsCurrentStageNotPlayable()
        && Player.MazeEvents.HasActiveEvent() && Player.Stage.IsStagePlayable(Player.MazeEvents.GetActiveEventMazeStage(), Now);

    public bool IsCurrentStageNotPlayable() => !Player.Stage.IsStagePlayable(CurrentStage, Now);

    public bool IsCurrentStageDisabledByFeatureFlag() =>
        Player.Stage.GetStageType(CurrentStage) is ZoneStageType.ProceduralStage or ZoneStageType.RiftTreasureStage
        && !_featureFlagService.IsFeatureEnabled(GameFeatureFlags.RIFTS);

    public void PublishCleanupClosedStagesAction() => _messageHub.Publish(new ZoneCleanupClosedStagesAction());

    protected override void StartService()
    {
        _messageHub.Subscribe<OpenRewardScreenCommand>(OnOpenRewardScreen, this);
        _messageHub.Subscribe<UnveilGroupDiscoveredEvent>(_ => ShowNews(), this);
        _messageHub.Subscribe<ZoneBuildingStepIncreasedEvent>(OnBuildingStepIncreased, this);
        _messageHub.Subscribe<ZoneProgressionBuildingLevelIncreasedEvent>(_ => KeepQuiet(LandmarkCelebration), this);
        _messageHub.Subscribe<ZoneQuestCompletedEvent>(OnQuestCompleted, this);
        _messageHub.Subscribe<ZoneCinematicFinishedEvent>(OnFilmFinished, this);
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
        _tickProvider.Subscribe(CheckKeys, SubscriptionOrigin.System, TriggerType.OncePerLateUpdateEndOfFrame);
    }

    protected override void StopService()
    {
        _messageHub.UnsubscribeAll(this);
        _tickProvider.Unsubscribe(CheckKeys, TriggerType.OncePerLateUpdateEndOfFrame);
        _timedTaskService.RemoveTask(ref State.QuietTask);
        StopShowingNews();
    }

    private void LookAgain()
    {
        State.QuietTask = default;
        if (IsPlayerBusy())
            AwaitRest();
        else if (!State.NewsTask.IsValid)
            _messageHub.Publish(new NewsSeenEvent());
    }

    private void KeepQuiet(TimeSpan span)
    {
        if (State.QuietUntil < Now + span)
            State.QuietUntil = Now + span;
    }

    private void OnFilmFinished(ZoneCinematicFinishedEvent film)
    {
        if (film.Cinematic.ZoneType != _storyProgress.LastFilm)
            return;
        _localPersistenceService.SetTime(EndOfStoryKey, Now);
        // A player whose computer fails in the next minutes is left in peace too.
        _localPersistenceService.Save();
    }

    private bool HasQuestToHandIn(EntityId stage) =>
        Player.QuestsInfo.GetShownQuestsOn(stage).Exists(Player.QuestsInfo.AreAllConditionsMet);

    private void OnBuildingStepIncreased(ZoneBuildingStepIncreasedEvent step)
    {
        if (step.CurrentStep == step.MaximumStep)
            ShowNews();
    }

    private void ShowNews()
    {
        StopShowingNews();
        EndNewsIn(NewsSeconds);
    }

    private void EndNewsIn(float seconds) => State.NewsTask = _timedTaskService.AddTask(seconds, _ =>
    {
        // Looking for something due would interrupt a player who is dragging the farm.
        if (InputQueue.IsAnyHeld)
        {
            EndNewsIn(SecondsUntilHandIsFree);
            return;
        }

        State.NewsTask = default;
        _messageHub.Publish(new NewsSeenEvent());
    });

    private void StopShowingNews()
    {
        if (State.NewsTask.IsValid)
            _timedTaskService.RemoveTask(ref State.NewsTask);
    }

    private void ClaimMilestoneQuests()
    {
        if (IsAtHome)
            return;
        var kept = _infoService.GetLandmarkQuest();
        var milestones = _infoService.Stage.StageMilestones;
        foreach (var quest in milestones.GetAllQuests(CurrentStage))
        {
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
