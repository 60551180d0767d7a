namespace Pallmere.Game.Events;

/// <summary>Runs the market challenge.</summary>
public interface IMarketChallengeService : IBaseService
{
    UiViewType? StartScreen { get; set; }

    bool ShouldOpenStartEventPopup();

    bool ShouldOpenEndEventPopup();

    /// <summary>Only the orders of a player who has joined count, so an order board doesn't wait until the invitation comes by itself.</summary>
    void Invite();
}
