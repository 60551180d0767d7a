/*
 * Keeps the HUD's notifications, boost panel and sale panel in step with the player's state.
 * Opening subscribes to the events and then refreshes all three once, because changes made while
 * the HUD was closed weren't heard. After that, quest, reward and ranking events lead to
 * UpdateProgress, boost events to UpdateBoostUi, and item changes to a check for the sale. Closing
 * stops both timers.
 */
namespace Pallmere.Game.Events;

/// <summary>The HUD on the event's stages. It has buttons for the main screen, a running boost and the endless sale.</summary>
public sealed class MultiStageEventHudView : StageProgressHud
{
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public SceneObject GenericNotification = null!;
    [UiRef] public SceneObject BoostPanel = null!;
    [UiRef] public Button BoostButton = null!;
    [UiRef] public ZoneTypeImage[] BoostedResourceIcons = [];
    [UiRef] public TimerWithColor BoostTimer = null!;
    [UiRef] public SceneObject EndlessSalePanel = null!;
    [UiRef] public Button EndlessSaleButton = null!;
    [UiRef] public TimerWithColor EndlessSaleTimer = null!;

    public UiViewType StageResourceLootBoostScreenView = null!;
    public UiViewType EndlessSaleScreenViewType = null!;

    /// <summary>
    /// Set when a quest of the event milestones starts, and used up by the next UpdateProgress.
    /// </summary>
    private bool _newQuestStarted;

    private IZonePlayerInfo Player => InfoService.Player;

    private IZoneMultiStageEventInfo Info => Player.MultiStageEventInfo;

    private IZoneEventMilestonesInfo Milestones => InfoService.Stage.EventMilestones;

    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>The boost that the design has for this stage. It is empty if there is none.</summary>
    private ZoneStageResourceBoostConfig Boost => InfoService.GameDesign.StageResourceBoosts.FirstOrDefault(
        boost => boost.BoostsPerStage?.Exists(boosted => boosted.StageId == Player.Stage.CurrentStage) == true);

    protected override void OnLoaded()
    {
        // Boost is looked up at the click, not at loading, so the screen gets the boost of the
        // stage the player is on by then.
        BoostButton.Clicked.Add(() => Open(StageResourceLootBoostScreenView, new ZoneTypeUiData(Boost.BoostType)));
        EndlessSaleButton.Clicked.Add(() => Open(EndlessSaleScreenViewType, new EndlessSaleViewData(Info.GetActiveEventId())));

        void Open(UiViewType view, IUiData data) => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(view, data));
    }

    protected override void OnOpeningView()
    {
        RefreshOn<ZoneStageMilestoneRewardClaimedEvent>();
        RefreshOn<ZoneStageMilestoneQuestClaimedEvent>();
        RefreshOn<ZoneStageMilestoneFinalRewardClaimedEvent>();
        RefreshOn<ZoneMultistageEventParticipatedInRankingEvent>();
        RefreshOn<ZoneMultiStageEventRankingNotificationSeenAction>();
        MessageHub.Subscribe<ZoneQuestStartedEvent>(OnQuestStarted, this);
        MessageHub.Subscribe<ZoneQuestConditionUpdatedEvent>(OnQuestConditionUpdate, this);
        MessageHub.Subscribe<ZoneStageResourceLootBoostStartedEvent>(_ => UpdateBoostUi(), this);
        MessageHub.Subscribe<StageResourceLootBoostEndedEvent>(_ => UpdateBoostUi(), this);
        MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(_ => ShowEndlessSaleOnceAvailable(), this);

        // Has to come before the check below, which returns early while the panel is active.
        // Otherwise a reopened HUD would keep the timer that OnClosed stopped.
        EndlessSalePanel.ActiveSelf = false;
        UpdateProgress();
        UpdateBoostUi();
        ShowEndlessSaleOnceAvailable();
    }

    protected override void OnClosed()
    {
        BoostTimer.StopTimerUpdate();
        EndlessSaleTimer.StopTimerUpdate();
    }

    protected override void UpdateProgress()
    {
        // The event may be finished while the player is still on one of its stages.
        if (Info.GetActiveEventInfo() is not { } active)
            return;
        var stage = Player.Stage.CurrentStage;
        var isFinalClaimed = Milestones.IsFinalRewardClaimed(stage);
        Widget.Progress.SceneObject.ActiveSelf = !isFinalClaimed;
        // Unclaimed milestones of the task board always count. Claimable quests of this stage
        // count only until its final reward is claimed.
        Widget.RewardNotification.ActiveSelf = Player.MilestoneRewardsInfo.GetUnclaimedMilestones(active.EventTaskBoardId).Count > 0
            || (!isFinalClaimed && Milestones.GetAllQuestsForEvent(stage).Any(Milestones.IsQuestClaimable));
        // Reads the quest flag before the next line clears it, so a started quest lights the
        // notification for one refresh, while unvisited stages and the ranking are asked anew each
        // time.
        GenericNotification.ActiveSelf = _newQuestStarted || Info.HasUnvisitedStages() || Info.IsRankingNotificationVisible();
        _newQuestStarted = false;
    }

    private void OnQuestStarted(ZoneQuestStartedEvent started)
    {
        // Quests from elsewhere in the game leave the flag as it is, but still cause a refresh.
        _newQuestStarted |= Milestones.ContainsQuest(started.QuestId);
        UpdateProgress();
    }

    private void OnQuestConditionUpdate(ZoneQuestConditionUpdatedEvent updated)
    {
        // Condition updates arrive for other quests too, and those have no entry to look up here.
        if (!Milestones.ContainsQuest(updated.QuestId))
            return;
        var quest = Milestones.GetQuestInfo(updated.QuestId);
        // A claimed quest shows no advance, though the notifications are still refreshed.
        if (!Milestones.IsQuestClaimed(quest.QuestId))
            Widget.ShowAdvance(quest.Icon, Milestones.GetConditionCurrentAmount(quest.QuestId, Now), quest.RequiredAmount);
        UpdateProgress();
    }

    private void UpdateBoostUi()
    {
        var boost = Boost;
        var boosts = InfoService.Stage.Boost;
        // Stopped before anything else, so that a boost that has ended leaves no timer running
        // behind the hidden panel.
        BoostTimer.StopTimerUpdate();
        // The empty boost of a stage without one is ruled out first, so the type passed on is
        // never None.
        BoostPanel.ActiveSelf = boost.BoostType != Key.None
            && boosts.IsStageResourceLootBoostTypeActive(boost.BoostType, Now);
        if (!BoostPanel.ActiveSelf)
            return;
        // The end time is read once per update, and the timer derives the remainder from the
        // current time. A boost that starts anew is picked up through its start event.
        var end = boosts.GetStageResourceLootBoostEndTime(boost.BoostType);
        BoostTimer.StartTimerUpdate(() => end - Now);
        BoostedResourceIcons.ShowEach(
            boost.GetBoostedResourcesOnStage(Player.Stage.CurrentStage), static (icon, type) => icon.ZoneType = type);
    }

    private void ShowEndlessSaleOnceAvailable()
    {
        // Item changes can come often. Once the panel is visible they return here and don't
        // restart the timer; the panel then stays until the HUD is opened again.
        if (EndlessSalePanel.ActiveSelf || !Info.IsEndlessSaleAvailable(Now))
            return;
        var end = Player.EndlessSaleInfo.GetEndTime(Info.GetActiveEventId());
        EndlessSalePanel.ActiveSelf = true;
        EndlessSaleTimer.StartTimerUpdate(() => end - Now);
    }
}
