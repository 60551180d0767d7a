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
}
