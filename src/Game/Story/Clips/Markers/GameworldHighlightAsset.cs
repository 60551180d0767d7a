namespace Pallmere.Game.Story;

/// <summary>Shows a marker over an entity, and ends the current guidance.</summary>
public sealed class GameworldHighlightAsset : GameworldMarkerAsset, IPreloadEntities
{
    public required EntityReference EntityId { get; init; }

    public override EntityId ChooseEntity() => EntityId;

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(EntityId);
}
