namespace Pallmere.Game.Story;

/// <summary>Points at elements of the screens.</summary>
public interface IUIHighlightService : IBaseService
{
    /// <summary>An entity that has a marker keeps its first.</summary>
    void ShowHighlightMarker(
        EntityId entityId, bool showPositionMarker, bool showDirectionMarker, bool showHiddenMarker, ZoneVector3 offset,
        ZoneVector3 cameraMoveOffset);

    void RemoveHighlightMarker(EntityId entityId);
}
