/*
 * Holds the values that shape a rift's outline.
 * RiftConfigHelper.ConvertBaseShapeGenerationSettings copies each field to the generator's record
 * and adds the zone type, which the caller supplies.
 */
namespace Pallmere.Pipeline;

/// <summary>Settings for the outline of a rift's land.</summary>
public sealed class BaseShapeGenerationSettings : ConfiguredAsset
{
    public Key RiftTheme;
    public int MinSize;
    public int MaxSize;
    public float MaxDistance;
    public float EdgeDistanceX;
    public float EdgeDistanceY;
    public int SimulationSteps;
    public int StartPoint;
    public float PathfindingDistanceScale;
    public int AliveWidth;
    public int FixedAliveLineWidth;
    public int CellularSteps;
    public float InnerAliveCircle;
    public int DeathLimit;
    public int BirthLimit;
    public bool RemoveNonWalkableIslands;
}
