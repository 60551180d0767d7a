namespace Pallmere.Game.Farm;

/// <summary>Published when the player has chosen something to place.</summary>
/// <param name="PlaceFromRewards">Whether the player has won it, so that placing it is free.</param>
public readonly record struct BuildMenuItemClickedEvent(Key ItemType, bool PlaceFromRewards = false) : IMessage;
