namespace Pallmere.Game.Events;

/// <summary>The screens that an edition can bring. No kind has all of them.</summary>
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

/// <summary>How one edition of an event looks.</summary>
public sealed class EventUiDefinition : ConfiguredAsset
{
    public required EntityId EventId { get; init; }

    /// <summary>Its root has an <see cref="AbstractHudEventPanelView"/>.</summary>
    public Template? EventsHudButton { get; init; }

    public Template? WorldMapStageButton { get; init; }

    public Sprite? LoadingScreenTexture { get; init; }

    public Template? PallmereEventArea { get; init; }

    public Key EventRankingProgressIcon { get; init; }

    public Template? QuestOverViewItem { get; init; }

    public Template? QuestOverViewItemFinalReward { get; init; }

    /// <summary>Its root has a <see cref="TimedStageEventQuestMilestonesView"/>.</summary>
    public Template? QuestMilestones { get; init; }

    public Dictionary<EventScreen, PrefabAssetReference> Screens { get; } = [];
}

/// <summary>All that one kind of event can look like, and the view types that show whichever edition is loaded.</summary>
public sealed class EventUiSlot
{
    public Dictionary<EntityId, ConfiguredAssetAssetReference> UiDefinitions { get; } = [];

    public Dictionary<EventScreen, UiViewType> ViewTypes { get; } = [];

    /// <summary>For the parts that an edition lacks, or an edition that this client doesn't know.</summary>
    public Lazy<EventUiDefinition>? Fallback { get; set; }

    internal EventUiDefinition? Loaded { get; set; }

    /// <summary>The edition that shows the loaded looks.</summary>
    internal EntityId LoadedFor { get; set; }
}

/// <summary>The id is invalid when there is none.</summary>
public readonly record struct VisibleEvent(EntityId EventId, DateTime StartTime, DateTime EndTime);
