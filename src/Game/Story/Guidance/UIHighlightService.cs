namespace Pallmere.Game.Story;

/// <summary>Points at things, with a hand or a mask on screens and with markers in the world.</summary>
public partial interface IUIHighlightService : IBaseService
{
    /// <summary>Adds a marker. If the entity already has one, it isn't changed.</summary>
    void ShowHighlightMarker(
        EntityId entityId, bool showPositionMarker, bool showDirectionMarker, bool showHiddenMarker, ZoneVector3 offset,
        ZoneVector3 cameraMoveOffset);

    void RemoveHighlightMarker(EntityId entityId);

    bool IsHighlighted(EntityId entityId);

    /// <summary>Returns the current highlights. The dictionary must not be changed.</summary>
    Dictionary<EntityId, UIHighlightService.HighlightData> GetAllHighlights();
}

/// <inheritdoc cref="IUIHighlightService"/>
public sealed partial class UIHighlightService : BaseService<UIHighlightService.ServiceState>, IUIHighlightService
{
    [Install] public IMessageHubService MessageHub = null!;

    public void ShowHighlightMarker(
        EntityId entityId, bool showPositionMarker, bool showDirectionMarker, bool showHiddenMarker, ZoneVector3 offset,
        ZoneVector3 cameraMoveOffset)
    {
        var data = new HighlightData(showPositionMarker, showDirectionMarker, showHiddenMarker, offset, cameraMoveOffset);
        if (State.HighlightedObjects.TryAdd(entityId, data))
            MessageHub.Publish(new WorldObjectUiHighlightEvent(entityId, Highlight: true));
    }

    public void RemoveHighlightMarker(EntityId entityId)
    {
        if (State.HighlightedObjects.Remove(entityId))
            MessageHub.Publish(new WorldObjectUiHighlightEvent(entityId, Highlight: false));
    }

    public bool IsHighlighted(EntityId entityId) => State.HighlightedObjects.ContainsKey(entityId);

    public Dictionary<EntityId, HighlightData> GetAllHighlights() => State.HighlightedObjects;

    /// <param name="AllowPositionMarker">Whether an arrow appears over the object while it is visible.</param>
    /// <param name="AllowDirectionMarker">Whether an arrow appears at the edge of the window while the object isn't visible.</param>
    /// <param name="ShowHiddenMarker">Whether the marker for objects in the fog is used instead of the arrow.</param>
    public readonly record struct HighlightData(
        bool AllowPositionMarker, bool AllowDirectionMarker, bool ShowHiddenMarker, ZoneVector3 Offset, ZoneVector3 CameraMoveOffset);

    public readonly record struct WorldObjectUiHighlightEvent(EntityId EntityId, bool Highlight) : IMessage;

    public sealed class ServiceState : IServiceData
    {
        public Dictionary<EntityId, HighlightData> HighlightedObjects { get; } = [];
    }
}
