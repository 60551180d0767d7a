namespace Pallmere.Game.Story;

/// <summary>What the player wants from a request. Its arrow leads on until the errand is done, however that happens.</summary>
/// <param name="TryAssign">Finds the answer for the current state of the game.</param>
/// <param name="IsDone">Returns whether the player has what was wanted.</param>
public sealed record Errand(Func<bool> TryAssign, Func<bool> IsDone);
