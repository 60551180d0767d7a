namespace Pallmere.Game.Events;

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

/// <summary>The event that the player sees. Its id is invalid if there is none.</summary>
public readonly record struct VisibleEvent(EntityId EventId, DateTime StartTime, DateTime EndTime);
