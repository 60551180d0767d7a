namespace Pallmere.Game.Story;

/// <summary>The position and size of a target.</summary>
/// <param name="Type">The type of the object, or none for a marker of the design.</param>
public readonly record struct GuidedPlace(Vector3 Position, Vector3 Size, Key Type)
{
    public Vector3 Top => Position + VectorMaths.Up * Size.Y;

    /// <summary>
    /// Finds the place of an entity. It returns false if the entity is invalid, doesn't exist any more, or is on another stage.
    /// </summary>
    public static bool TryFind(IInfoService info, EntityId entity, out GuidedPlace place)
    {
        place = default;
        var location = info.Stage.Location;
        var here = info.Player.Stage.CurrentStage;
        if (info.GameDesign.Markers.TryGet(entity, out var marker))
        {
            place = new GuidedPlace(
                location.GetWorldPositionFromCell(marker.StageId, marker.X, marker.Y), Vector3.One, Key.None);
            return marker.StageId == here;
        }

        if (entity.IsInvalid
            || info.Stage.UnveilInfo.IsEntityRemoved(entity)
            || !IsPlaced(info, entity)
            || location.GetStageId(entity) != here)
        {
            return false;
        }

        var type = info.Stage.ZoneType.Get(entity);
        var spot = WorldAssetService.FindSpot(info, entity);
        place = new GuidedPlace(location.GetWorldPositionFromEntity(spot), info.ViewGameDesign.GetHighlightSize(type), type);
        return true;
    }

    private static bool IsPlaced(IInfoService info, EntityId entity) =>
        info.GameDesign.StageObjects.Contains(entity)
            || info.Stage.EntityQuery.Exists(entity, Include.PlayerPlaced | Include.ResourceFactoryItems);
}
