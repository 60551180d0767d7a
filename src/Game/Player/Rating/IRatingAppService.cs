namespace Pallmere.Game.Player;

/// <summary>Knows when to ask the player for a rating. The device keeps that time for each account.</summary>
public interface IRatingAppService : IBaseService
{
    bool ShouldShowAppRating();

    void ScheduleNextRatingTimeIn(TimeSpan timeFromNow);
}
