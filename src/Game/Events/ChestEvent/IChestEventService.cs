namespace Pallmere.Game.Events;

/// <summary>Runs the chest event.</summary>
public interface IChestEventService : IBaseService
{
    bool ShouldOpenEndEventPopup(bool requiresEndRanking);

    bool ShouldOpenStartEventPopup();

    bool ShouldOpenDailyRewardChestEventPopup();

    bool ShouldOpenDailyEventRankingRewardPopup();
}
