namespace Pallmere.Game.Farm;

/// <summary>The trough that the player wanted to fill, and the feed that has run out.</summary>
public readonly record struct FeedData(EntityId SlotId, Key FeedType) : IUiData;
