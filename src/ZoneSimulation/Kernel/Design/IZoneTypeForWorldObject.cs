namespace Modules.ZoneSimulation;

/// <summary>Finds the type of a world object in the design, without a running zone.</summary>
public interface IZoneTypeForWorldObject
{
    Key GetZoneType(EntityId stageId, int id);
}
