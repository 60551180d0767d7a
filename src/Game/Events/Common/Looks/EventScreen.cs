namespace Pallmere.Game.Events;

/// <summary>The screens that an event can bring along. No kind of event has all of them.</summary>
public enum EventScreen
{
    QuestDetailScreen,
    QuestDetailScreenMain,
    StartScreen,
    MainScreen,
    MainWindow,
    DailyRankingsScreen,
    HelpScreen,
    TutorialScreen,
    FinalRewardScreen,
    HudView,
    StageExitScreen,
    MainPrizeOverviewScreen,
    PersistentShopScreen,
    CurrencyShop,
    EventPass,
    GrandPrizeOverview,
    RewardGrandPrize,
}
