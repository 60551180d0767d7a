namespace Pallmere.Game.Player;

/// <summary>Decides when to ask the player for a rating. The next time is stored on the device, separately for each account.</summary>
public interface IRatingAppService : IBaseService
{
    bool ShouldShowAppRating();

    void ScheduleNextRatingTimeIn(TimeSpan timeFromNow);
}
