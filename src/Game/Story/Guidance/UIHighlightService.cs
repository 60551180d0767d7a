namespace Pallmere.Game.Story;

/// <summary>Points the player at things: a hand or a mask on screens, markers in the world.</summary>
public partial interface IUIHighlightService : IBaseService
{
    /// <summary>An entity that has a marker keeps it as it is.</summary>
    void ShowHighlightMarker(
        EntityId entityId, bool showPositionMarker, bool showDirectionMarker, bool showHiddenMarker, ZoneVector3 offset,
        ZoneVector3 cameraMoveOffset);

    void RemoveHighlightMarker(EntityId entityId);

    bool IsHighlighted(EntityId entityId);

    /// <summary>The live map, for reading only.</summary>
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

    /// <param name="AllowPositionMarker">An arrow over the object while it is seen.</param>
    /// <param name="AllowDirectionMarker">An arrow at the window's edge while it isn't.</param>
    /// <param name="ShowHiddenMarker">The marker for what lies in the fog, in place of the arrow.</param>
    public readonly record struct HighlightData(
        bool AllowPositionMarker, bool AllowDirectionMarker, bool ShowHiddenMarker, ZoneVector3 Offset, ZoneVector3 CameraMoveOffset);

    public readonly record struct WorldObjectUiHighlightEvent(EntityId EntityId, bool Highlight) : IMessage;

    public sealed class ServiceState : IServiceData
    {
        public Dictionary<EntityId, HighlightData> HighlightedObjects { get; } = [];
    }
}
