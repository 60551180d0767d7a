/*
 * Keeps an entity's type, place and transform in separate records linked by id, so that orders and
 * boosts can have a type without a place.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneTypeState
{
    public EntityId EntityId;
    public Key ZoneType;
}

[JsonRecord]
public struct ZoneLocationState
{
    public EntityId EntityId;
    public EntityId StageId;
    public int X;
    public int Y;
    public int FootprintRotation;
}

[JsonRecord]
public struct ZoneTransformState
{
    public EntityId ReferenceId;
    public ZoneVector3 Position;
    public ZoneVector3 Rotation;
    public ZoneVector3 Scale;
}
