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

/// <summary>The screens and pictures of one event.</summary>
public sealed class EventUiDefinition : ConfiguredAsset
{
    public required EntityId EventId { get; init; }

    /// <summary>The button on the HUD. Its root has an <see cref="AbstractHudEventPanelView"/>.</summary>
    public Template? EventsHudButton { get; init; }

    public Template? WorldMapStageButton { get; init; }

    public Sprite? LoadingScreenTexture { get; init; }

    public Template? PallmereEventArea { get; init; }

    public Key EventRankingProgressIcon { get; init; }

    public Template? QuestOverViewItem { get; init; }

    public Template? QuestOverViewItemFinalReward { get; init; }

    /// <summary>The milestones of quests. The root has a <see cref="TimedStageEventQuestMilestonesView"/>.</summary>
    public Template? QuestMilestones { get; init; }

    public Dictionary<EventScreen, PrefabAssetReference> Screens { get; } = [];
}

/// <summary>The possible looks of one kind of event, and the view types that always show the loaded ones.</summary>
public sealed class EventUiSlot
{
    public Dictionary<EntityId, ConfiguredAssetAssetReference> UiDefinitions { get; } = [];

    public Dictionary<EventScreen, UiViewType> ViewTypes { get; } = [];

    /// <summary>
    /// Replaces missing parts of an event's definition, and the whole definition of an event that this client doesn't know.
    /// </summary>
    public Lazy<EventUiDefinition>? Fallback { get; set; }

    internal EventUiDefinition? Loaded { get; set; }

    /// <summary>The event for which the looks were loaded.</summary>
    internal EntityId LoadedFor { get; set; }
}

/// <summary>The event that the player sees. Its id is invalid if there is none.</summary>
public readonly record struct VisibleEvent(EntityId EventId, DateTime StartTime, DateTime EndTime);
