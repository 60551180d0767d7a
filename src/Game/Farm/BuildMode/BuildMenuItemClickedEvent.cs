namespace Pallmere.Game.Farm;

/// <summary>Published when the player has chosen something to place.</summary>
/// <param name="PlaceFromRewards">It was won, and costs nothing.</param>
public readonly record struct BuildMenuItemClickedEvent(Key ItemType, bool PlaceFromRewards = false) : IMessage;
