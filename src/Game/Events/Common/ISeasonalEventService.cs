namespace Pallmere.Game.Events;

/// <summary>Knows which events the player has seen, and their looks.</summary>
public interface ISeasonalEventService : IBaseService
{
    void UpdateLoadedChestEventUiDefinition(IStateChartDoActivity activity);

    void UpdateLoadedMazeEventUiDefinition(IStateChartDoActivity activity);

    void UpdateLoadedTimedStageEventUiDefinition(IStateChartDoActivity activity);

    void ResetVisibleEvents();

    /// <summary>None out of season.</summary>
    Sprite? GetLoadingScreenTexture();

    // The quests' cards in the looks of the events that are loaded; none for the others.
    Template? GetChestEventQuestOverviewPrefab();
    Template? GetTimedStageEventQuestOverviewPrefab();
    Template? GetTimedStageEventMainQuestOverviewPrefab();
    Template? GetMazeEventQuestOverviewPrefab();
    Template? GetMazeEventMainQuestOverviewPrefab();
    Template? GetTileEventQuestOverviewPrefab();
    Template? GetTileEventMainQuestOverviewPrefab();
    Template? GetMultiStageEventQuestOverviewPrefab(bool isFinal);

    /// <summary>Its root has a <see cref="TimedStageEventQuestMilestonesView"/>.</summary>
    Template? GetTimedStageEventQuestMilestonesPrefab();
}
