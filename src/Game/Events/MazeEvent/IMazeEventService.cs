namespace Pallmere.Game.Events;

/// <summary>Runs the maze event.</summary>
public interface IMazeEventService : IBaseService
{
    bool ShouldOpenDailyEventRankingRewardPopup();

    bool ShouldOpenEndEventPopup(bool requiresEndRanking);

    bool ShouldOpenStartEventPopup();
}
