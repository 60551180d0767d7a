/*
 * Describes one object placed on an event tile by its visual, id and kind.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public class ZoneTileEventPlacedObjectInfo
{
    public Key PlacedObjectVisual;
    public EntityId PlacedObject;
    public ZoneTileEventTileInfo.ZoneTileEventPlacedObjectType PlacedObjectType;
}
