namespace Pallmere.Game.Events;

/// <summary>Runs the market challenge.</summary>
public interface IMarketChallengeService : IBaseService
{
    bool ShouldOpenStartEventPopup();

    bool ShouldOpenEndEventPopup();
}
