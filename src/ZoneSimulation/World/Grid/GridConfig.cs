/*
 * Describes for each zone type how many cells it covers, which world positions are computed from,
 * and how it may be handled.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneFootprintConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public int GridSizeX;
    public int GridSizeY;
    public bool CanBeMoved;
    public bool CanBeRemoved;
    public RotationConfiguration RotationType;
    public bool ConsecutiveConstruction;
}

public enum RotationConfiguration
{
    Fixed = 0,
    Quarter = 1,
    Full = 2,
}
