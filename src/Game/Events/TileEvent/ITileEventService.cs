namespace Pallmere.Game.Events;

/// <summary>Runs the tile event.</summary>
public interface ITileEventService : IBaseService
{
    bool ShouldOpenStartTileEventPopup();

    bool ShouldOpenEndTileEventPopup();

    bool ShouldOpenDailyEventRankingRewardPopup();
}
