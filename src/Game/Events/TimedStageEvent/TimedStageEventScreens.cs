/*
 * Holds the views through which the player meets a timed stage event: the start screen to join,
 * the main screen with its tabs, the end screen with the rewards, and the HUD widget. They keep no
 * event state of their own. They read it from the player's timed stage info and report the
 * player's decisions as messages. The main screen and the HUD widget take the id of the pass from
 * the active event's config.
 */
namespace Pallmere.Game.Events;

public sealed class TimedStageEventStartScreenView : StageEventStartScreenView
{
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef] public ZoneTypeImage StageIcon = null!;
    [UiRef] public LocalizedMeshText BannerText = null!;
    [UiRef] public RewardImageWithTooltip FinalReward = null!;
    [UiRef] public ZoneType3dUI Npc3dUi = null!;

    protected override IStageEventService Service => TimedStageEventService;

    /// <summary>
    /// The config is fetched by the id passed in and not as the active event, because this screen
    /// is shown before the player has joined.
    /// </summary>
    protected override void Show(EntityId runningEventId)
    {
        var config = Player.TimedStageEvents.GetEventConfig(runningEventId);
        StageIcon.SetEntityId(config.StageId);
        BannerText.SetParameters(Translate(Player.Stage.GetStageName(config.StageId)));
        FinalReward.SetZoneType(config.FinalReward.ZoneType);
        // The empty text leaves the reward image without an amount.
        FinalReward.SetCustomText("");
        Npc3dUi.ZoneType = config.NpcZoneType;
    }

    /// <summary>
    /// Publishes only the request to join. TimedStageEventService listens for it, keeps the wish to
    /// enter the stage and travels there later.
    /// </summary>
    protected override void PublishParticipation(bool enterStage) =>
        MessageHub.Publish(new TimedStageEventService.ParticipateOnTimedStageEventAction(enterStage));
}

public sealed class TimedStageEventEndScreenView : AbstractEventEndScreenView
{
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef] public ZoneTypeImage StageIcon = null!;

    protected override Key EventType => Key.TimedStageEvent;

    protected override string EventName => Translate(Player.Stage.GetStageName(Info.GetActiveEventStageId()));

    protected override bool HasTakenPart => TimedStageEventService.HasTakenPart;

    /// <summary>
    /// Stays false when no event is active, and the time check is then skipped.
    /// </summary>
    protected override bool IsOver => Info.HasActiveEvent() && Info.IsActiveEventOver(Now);

    private IZoneTimedStageEventInfo Info => Player.TimedStageEvents;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Info.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishTimedStageEventAction());

    protected override void OnOpeningView()
    {
        // The base class does its own opening work before the icon is set.
        base.OnOpeningView();
        StageIcon.SetEntityId(Info.GetActiveEventStageId());
    }
}

/// <summary>Shows the milestones of the timed stage on which the player is, its achievements and its pass.</summary>
public sealed class TimedStageEventMainScreenView : EventTabWindow<TimedStageEventMainScreenView.TabType>
{
    [UiRef] public Label Title = null!;
    [UiRef] public StageMilestonesMainScreen StageMilestonesView = null!;
    [UiRef] public EventAchievementsTabView AchievementsTab = null!;
    [UiRef] public EventPassView EventPassView = null!;

    public enum TabType
    {
        StageMilestones = 0,
        Achievements = 1,
        EventPass = 2,
    }

    /// <summary>
    /// Each read asks for the active event again, so the tab contents, the badges and the title
    /// don't depend on a stored copy.
    /// </summary>
    private ZoneTimedStageEventConfig Config => Player.TimedStageEvents.GetActiveEventConfig();

    protected override void OnLoaded()
    {
        base.OnLoaded();
        // The window starts on the achievements, although StageMilestones has the value 0 and
        // would be the enum's default.
        CurrentTab = TabType.Achievements;
        StageMilestonesView.OnLoadedManual();
    }

    protected override void OnOpeningView()
    {
        Title.Text = Translate(Player.Stage.GetStageName(Config.StageId));
        // These three events cover claims in the milestones, the achievements' final reward and
        // the pass. Without them a badge could stay on after its reward was taken.
        UpdateTabNotificationsOn<ZoneStageMilestoneQuestClaimedEvent>();
        UpdateTabNotificationsOn<ZoneEventMilestonesFinalRewardClaimed>();
        UpdateTabNotificationsOn<ZoneCollectedEventPassRewardEvent>();
    }

    protected override void ShowTab(TabType tab)
    {
        switch (tab)
        {
            case TabType.StageMilestones:
                // The embedded view takes over this window's view type first; the data and the
                // subscriptions come after it.
                StageMilestonesView.OverrideMainViewType((UiViewType)UiDefinition);
                StageMilestonesView.SetInitialData(null);
                StageMilestonesView.SubscribeToEvents();
                break;
            case TabType.Achievements:
                // CloseView is handed over so that the achievements tab can close the whole
                // window.
                AchievementsTab.Setup(Config.StageId, CloseView);
                break;
            case TabType.EventPass:
                EventPassView.SetEventPass(Config.PassEventId);
                break;
        }
    }

    /// <summary>
    /// For the tabs other than the pass, the first test is already true and the pass is not looked
    /// up.
    /// </summary>
    protected override bool IsOffered(TabType tab) => tab != TabType.EventPass || Player.EventPassEvents.Counts(Config.PassEventId);

    /// <summary>
    /// Achievements have news when a quest or the final reward can be claimed. The milestones tab
    /// falls to the last case and never shows a badge from here.
    /// </summary>
    protected override bool HasNews(TabType tab) => tab switch
    {
        TabType.Achievements => Player.EventsAchievement.HasClaimableQuestsOnEvent(Config.StageId)
            || Player.EventsAchievement.HasClaimableFinalReward(Config.StageId),
        TabType.EventPass => Player.EventPassEvents.HasUnclaimedEventPassRewards(Config.PassEventId),
        _ => false,
    };
}

/// <summary>Shows the milestones of a timed stage on the HUD. Its badge also appears when a reward of the pass can be claimed.</summary>
public sealed class TimedStageHudView : StageMilestonesHUD
{
    protected override void UpdateProgress()
    {
        var player = InfoService.Player;
        // Has to run before the badge is changed, because the pass is added to the state that the
        // base call leaves.
        base.UpdateProgress();
        // The OR can switch the badge on but not off: if the milestones already show it, it stays.
        // HasActiveEvent is tested before the config is read, so the config is not requested
        // without an event.
        Widget.RewardNotification.ActiveSelf |= player.TimedStageEvents.HasActiveEvent()
            && player.EventPassEvents.HasUnclaimedEventPassRewards(player.TimedStageEvents.GetActiveEventConfig().PassEventId);
    }
}
