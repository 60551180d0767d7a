namespace Pallmere.Game.World;

public interface IWorldObjectHighlightService : IBaseService
{
    bool IsHighlighted(EntityId id);
    void RemoveHighlight(EntityId id);
    void HighlightWorldObject(EntityId id);

    /// <summary>
    /// Highlights only these objects, whatever else is requested, until the viewer passes null. If there are several viewers, the last one
    /// counts.
    /// </summary>
    void HighlightOnly(object viewer, IReadOnlySet<EntityId>? objects);
}

/// <summary>Remembers which world objects are highlighted and publishes each change once.</summary>
public sealed class WorldObjectHighlightService : BaseService<WorldObjectHighlightService.ServiceState>, IWorldObjectHighlightService
{
    [Install] public IMessageHubService MessageHub = null!;

    public readonly record struct WorldObjectHighlightEvent(EntityId EntityId, bool Highlight) : IMessage;

    public sealed class ServiceState : IServiceData
    {
        public HashSet<EntityId> HighlightedObjects { get; } = [];

        /// <summary>The objects that are highlighted instead of all others.</summary>
        public (object Viewer, IReadOnlySet<EntityId> Objects)? Only { get; set; }

        public IReadOnlySet<EntityId> Shown => Only?.Objects ?? HighlightedObjects;
    }

    public bool IsHighlighted(EntityId id) => State.Shown.Contains(id);

    public void HighlightWorldObject(EntityId id)
    {
        if (State.HighlightedObjects.Add(id) && State.Only == null)
            MessageHub.Publish(new WorldObjectHighlightEvent(id, true));
    }

    public void RemoveHighlight(EntityId id)
    {
        if (State.HighlightedObjects.Remove(id) && State.Only == null)
            MessageHub.Publish(new WorldObjectHighlightEvent(id, false));
    }

    public void HighlightOnly(object viewer, IReadOnlySet<EntityId>? objects)
    {
        if (objects == null && State.Only?.Viewer != viewer)
            return;
        var before = State.Shown.ToList();
        State.Only = objects == null ? null : (viewer, objects);
        var now = State.Shown.ToList();
        foreach (var left in before.Except(now))
            MessageHub.Publish(new WorldObjectHighlightEvent(left, false));
        foreach (var entered in now.Except(before))
            MessageHub.Publish(new WorldObjectHighlightEvent(entered, true));
    }
}
