namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration.Delaunay;

/// <summary>A point. It is equal to every point at the same place, but triangles refer to the object.</summary>
public class Point(float x, float y)
{
    public const double TOLERANCE = 0.000001;

    public float X { get; set; } = x;
    public float Y { get; set; } = y;

    /// <summary>The triangles that use this point as a corner.</summary>
    public HashSet<Triangle> AdjacentTriangles { get; } = [];

    public override bool Equals(object? obj) =>
        obj is Point other && MathF.Abs(X - other.X) < TOLERANCE && MathF.Abs(Y - other.Y) < TOLERANCE;

    public override int GetHashCode() => (int)X ^ (int)Y;
}
