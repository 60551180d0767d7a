namespace Pallmere.Game.Story;

/// <summary>Shows a marker over the object of a type that is nearest to the player's character.</summary>
public sealed class GameworldHighlightWorldObjectAsset : GameworldMarkerAsset
{
    public required Key ZoneType { get; init; }

    public override EntityId ChooseEntity()
    {
        var player = Locator.ObjectOf(EntityIdConstants.PlayerCharacter).Transform.Position;
        var location = Locator.ZoneinfoService.Stage.Location;
        return Locator.EntitiesOf(ZoneType)
            .OrderBy(entity => Vector3.DistanceSquared(location.GetWorldPositionFromEntity(entity).ToVector3(), player)).FirstOrDefault();
    }
}
