namespace Pallmere.Game.World;

public interface IWorldObjectHighlightService : IBaseService
{
    bool IsHighlighted(EntityId id);
    void RemoveHighlight(EntityId id);
    void HighlightWorldObject(EntityId id);
}

/// <summary>Remembers which world objects are highlighted, and tells every change once.</summary>
public sealed class WorldObjectHighlightService : BaseService<WorldObjectHighlightService.ServiceState>, IWorldObjectHighlightService
{
    [Install] public IMessageHubService MessageHub = null!;

    public readonly record struct WorldObjectHighlightEvent(EntityId EntityId, bool Highlight) : IMessage;

    public sealed class ServiceState : IServiceData
    {
        public HashSet<EntityId> HighlightedObjects { get; } = [];
    }

    public bool IsHighlighted(EntityId id) => State.HighlightedObjects.Contains(id);

    public void HighlightWorldObject(EntityId id)
    {
        if (State.HighlightedObjects.Add(id))
            MessageHub.Publish(new WorldObjectHighlightEvent(id, true));
    }

    public void RemoveHighlight(EntityId id)
    {
        if (State.HighlightedObjects.Remove(id))
            MessageHub.Publish(new WorldObjectHighlightEvent(id, false));
    }
}
