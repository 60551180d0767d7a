/*
 * Resolves an entity reference to a place, trying the markers of the game design before the
 * objects of the world. It also collects the entities that a timeline's clips need, and keeps
 * scene objects for markers in a static cache that all timelines share until
 * DestroyMarkerTransforms empties it.
 */
namespace Pallmere.Game.Story;

/// <summary>Finds the positions of entities and markers for timelines and their clips.</summary>
public static class TutorialTimelineUtils
{
    /// <summary>
    /// Holds one object per marker, created on first request. An entry can outlive its object, so
    /// readers check IsAlive.
    /// </summary>
    private static readonly Dictionary<EntityReference, SceneObject> MarkerAnchors = [];

    /// <param name="fallbackPosition">The position for an invalid entity. The offset isn't added to it.</param>
    public static Vector3 GetEntityPosition(
        IInfoService infoService, IGameWorldReferenceService referenceService, EntityReference entity, Vector3 fallbackPosition,
        Vector3 offset)
    {
        if (entity.IsInvalid)
            return fallbackPosition;
        if (FindMarker(infoService, entity) is { } marker)
            return marker + offset;
        // An entity without an object in the world still has a position in the stage data, which
        // is used instead.
        return offset + (referenceService.TryGetWorldReference(entity, out var subject)
            ? subject.Transform.Position
            : infoService.Stage.Location.GetWorldPositionFromEntity(entity).ToVector3());
    }

    /// <summary>Returns an object at the marker that characters can look at, or null if the entity isn't a marker.</summary>
    public static Transform? GetMarkerTransform(
        IInfoService infoService, IGameWorldReferenceService referenceService, EntityReference entity)
    {
        if (MarkerAnchors.TryGetValue(entity, out var anchor) && anchor.IsAlive())
            return anchor.Transform;
        if (FindMarker(infoService, entity) is not { } place)
            return null;
        // Also replaces an entry whose object has been destroyed, so callers should ask again and
        // not keep the transform for long.
        anchor = MarkerAnchors[entity] = new SceneObject($"Marker_{entity}", referenceService.InteractableRoot.SceneObject);
        anchor.Transform.Position = place;
        return anchor.Transform;
    }

    /// <summary>
    /// Transforms returned earlier end here. The next request creates a new object.
    /// </summary>
    public static void DestroyMarkerTransforms()
    {
        foreach (var anchor in MarkerAnchors.Values.Where(static anchor => anchor.IsAlive()))
            anchor.Destroy();
        MarkerAnchors.Clear();
    }

    public static void GatherEntitiesToPreload(TutorialTimeline timeline, HashSet<EntityId> entities)
    {
        var clips = timeline.GetTracks<TutorialTrackAsset>().SelectMany(static track => track.Clips);
        foreach (var asset in clips.Select(static clip => clip.Asset).OfType<IPreloadEntities>())
            asset.GetEntitiesToPreload(entities);
        // Clips may add the invalid id. It is dropped so that the preparation doesn't wait for it.
        entities.Remove(EntityId.Invalid);
    }

    private static Vector3? FindMarker(IInfoService infoService, EntityId entity) =>
        infoService.GameDesign.Markers.TryGet(entity, out var marker)
            ? infoService.Stage.Location.GetWorldPositionFromCell(marker.StageId, marker.X, marker.Y).ToVector3()
            : null;
}
