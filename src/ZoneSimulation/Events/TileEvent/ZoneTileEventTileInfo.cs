/*
 * Describes one event tile: its position, look and energy cost, and what is placed on it.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneTileEventTileInfo
{
    /// <summary>
    /// Worked out on each read, so an empty tile that is not visible does not count as cleared.
    /// </summary>
    public readonly bool IsCleared => IsEmpty && IsVisible;

    public int GridPositionFlatIndex;
    public ZoneTileEventTileType TileType;
    public bool IsEmpty;
    public bool IsVisible;
    public Key TileVisual;
    public int EnergyCost;
    public bool CanHavePlacedObjects;
    public EntityId PlacedObject;
    public Key PlacedObjectVisual;
    public ZoneTileEventPlacedObjectType PlacedObjectType;

    public enum ZoneTileEventPlacedObjectType
    {
        None = 0,
        Mission = 1,
        Reward = 2,
    }
}
