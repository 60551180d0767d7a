namespace Pallmere.Game.World;

public readonly record struct WorldObjectSelectedEvent(EntityId EntityId) : IMessage;

/// <param name="EntityId">The object that was selected until now.</param>
public readonly record struct WorldObjectDeselectedEvent(EntityId EntityId) : IMessage;
