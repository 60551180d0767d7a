namespace Pallmere.Game.Player;

/// <summary>Opens the store's own dialog for reviews.</summary>
public interface IStoreReview
{
    /// <param name="done">Called in a later frame with an error, or with null when the dialog has closed, whatever the player did
    /// there.</param>
    void RequestReview(Action<string?> done);
}
