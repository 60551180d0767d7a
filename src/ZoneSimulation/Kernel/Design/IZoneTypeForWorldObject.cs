namespace Modules.ZoneSimulation;

/// <summary>Tells the type of a world object from the design alone, without a running zone.</summary>
public interface IZoneTypeForWorldObject
{
    Key GetZoneType(EntityId stageId, int id);
}
