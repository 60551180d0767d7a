/*
 * Hosts the maze's goals and achievements as tabs and leaves the shop, ranking and pass tabs to
 * the base window. Quest events set a news flag for the goals, which showing that tab clears
 * again. News on the achievements isn't stored but asked from the player's state each time.
 */
namespace Pallmere.Game.Events;

public sealed class MazeEventMainScreenView : MapEventWindow<MazeEventMainScreenView.TabTypes>
{
    [UiRef] public MazeEventGoalTabView GoalTab = null!;
    [UiRef] public EventAchievementsTabView AchievementsTab = null!;

    private bool _hasGoalNews;

    public enum TabTypes
    {
        Goals = 0,
        Achievements = 1,
        EventShop = 2,
        Ranking = 3,
        EventPass = 4,
    }

    public readonly record struct UiData(TabTypes? TabToFocus) : IUiData;

    protected override (TabTypes, TabTypes, TabTypes) SharedTabs => (TabTypes.EventShop, TabTypes.Ranking, TabTypes.EventPass);

    /// <summary>
    /// Gives null both for data of another type and for data that names no tab.
    /// </summary>
    protected override TabTypes? GetTabToFocus(IUiData? data) => (data as UiData?)?.TabToFocus;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        // Without this the window would start on Goals, the tab with the value 0.
        CurrentTab = TabTypes.Achievements;
    }

    protected override void OnOpeningView()
    {
        base.OnOpeningView();
        MessageHub.Subscribe<ZoneQuestStartedEvent>(started => OnQuestChanged(started.QuestId), this);
        MessageHub.Subscribe<ZoneQuestConditionCompletedEvent>(met => OnQuestChanged(met.QuestId), this);
        UpdateTabNotificationsOn<ZoneQuestCompletedEvent>();
        UpdateTabNotificationsOn<ZoneStageMilestoneQuestClaimedEvent>();
    }

    protected override bool HasNews(TabTypes tab) => tab switch
    {
        TabTypes.Goals => _hasGoalNews,
        TabTypes.Achievements => Player.HasMazeAchievementsToClaim(),
        _ => base.HasNews(tab),
    };

    protected override void ShowTab(TabTypes tab)
    {
        if (tab == TabTypes.Goals)
        {
            _hasGoalNews = false;
            GoalTab.Open(CloseView);
        }
        else if (tab == TabTypes.Achievements)
        {
            AchievementsTab.Setup(Player.MazeEvents.GetActiveEventId(), CloseView);
        }
        else
        {
            base.ShowTab(tab);
        }
    }

    private void OnQuestChanged(EntityId questId)
    {
        // Goals that change while their tab is open aren't news. The flag accumulates, so a later
        // change to some other quest can't clear it.
        _hasGoalNews |= CurrentTab != TabTypes.Goals && Player.IsMazeGoal(questId);
        UpdateTabNotifications();
    }
}
