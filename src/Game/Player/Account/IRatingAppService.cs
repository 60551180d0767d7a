namespace Pallmere.Game.Player;

/// <summary>Knows when to ask the player for a rating.</summary>
public interface IRatingAppService
{
    bool ShouldShowAppRating();
}
