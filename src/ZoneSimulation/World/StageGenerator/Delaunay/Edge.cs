namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration.Delaunay;

/// <summary>An edge between two points. It is equal to an edge between the same two objects in either direction.</summary>
public class Edge(Point point1, Point point2)
{
    public Point Point1 => point1;
    public Point Point2 => point2;

    public override bool Equals(object? obj) =>
        obj is Edge other
        && ((Point1 == other.Point1 && Point2 == other.Point2) || (Point1 == other.Point2 && Point2 == other.Point1));

    public override int GetHashCode() => Point1.GetHashCode() ^ Point2.GetHashCode();
}
