namespace Pallmere.Game.Events;

/// <summary>Controls Market Days on the client.</summary>
public interface IMarketChallengeService : IBaseService
{
    UiViewType? StartScreen { get; set; }

    bool ShouldOpenStartEventPopup();

    /// <inheritdoc cref="IEventBaseService.ShouldInviteUnasked"/>
    bool ShouldInviteUnasked();

    bool ShouldOpenEndEventPopup();

    /// <summary>
    /// Opens the invitation at once, for a player who opens an order board. Orders only count after the player has joined.
    /// </summary>
    void Invite();
}
