namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>A connection between two circles. Distance is the gap between their edges, or the cost of the path so far.</summary>
public readonly record struct BallConnection(int Ball1, int Ball2, float Distance)
{
    public bool Joins(int ball1, int ball2) =>
        (Ball1 == ball1 && Ball2 == ball2) || (Ball1 == ball2 && Ball2 == ball1);
}
