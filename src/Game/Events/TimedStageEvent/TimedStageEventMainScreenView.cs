/*
 * Fills a window of three tabs for the active timed stage event. OnLoaded picks the starting tab
 * and prepares the embedded milestones view, OnOpeningView sets the title and names the events
 * that refresh the tabs' badges, and ShowTab fills the selected tab. The title, tabs and badges
 * read the event through Config, so the screen relies on an active event while it is open.
 */
namespace Pallmere.Game.Events;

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
    /// Looked up at each use and not cached, so a tab shows the event that is active at that
    /// moment.
    /// </summary>
    private ZoneTimedStageEventConfig Config => Player.TimedStageEvents.GetActiveEventConfig();

    protected override void OnLoaded()
    {
        base.OnLoaded();
        CurrentTab = TabType.Achievements;
        StageMilestonesView.OnLoadedManual();
    }

    protected override void OnOpeningView()
    {
        Title.Text = Translate(Player.Stage.GetStageName(Config.StageId));
        UpdateTabNotificationsOn<ZoneStageMilestoneQuestClaimedEvent>();
        UpdateTabNotificationsOn<ZoneEventMilestonesFinalRewardClaimed>();
        UpdateTabNotificationsOn<ZoneCollectedEventPassRewardEvent>();
    }

    protected override void ShowTab(TabType tab)
    {
        switch (tab)
        {
            case TabType.StageMilestones:
                // The milestones view is embedded here, so it gets this window's type before its
                // data and its subscriptions. The cast throws if UiDefinition is not a UiViewType.
                StageMilestonesView.OverrideMainViewType((UiViewType)UiDefinition);
                StageMilestonesView.SetInitialData(null);
                StageMilestonesView.SubscribeToEvents();
                break;
            case TabType.Achievements:
                AchievementsTab.Setup(Config.StageId, CloseView);
                break;
            case TabType.EventPass:
                EventPassView.SetEventPass(Config.PassEventId);
                break;
        }
    }

    /// <summary>
    /// The pass tab depends on the event's pass; the other tabs are offered without a condition.
    /// </summary>
    protected override bool IsOffered(TabType tab) => tab != TabType.EventPass || Player.EventPassEvents.Counts(Config.PassEventId);

    protected override bool HasNews(TabType tab) => tab switch
    {
        TabType.Achievements => Player.EventsAchievement.HasClaimableQuestsOnEvent(Config.StageId)
            || Player.EventsAchievement.HasClaimableFinalReward(Config.StageId),
        TabType.EventPass => Player.EventPassEvents.HasUnclaimedEventPassRewards(Config.PassEventId),
        _ => false,
    };
}
