/*
 * Keeps three corners in counter-clockwise order with the circle through them, which decides
 * whether a new point replaces the triangle. The constructor enters the triangle in each corner's
 * AdjacentTriangles, where neighbours are looked up, so code that discards a triangle must remove
 * it there too.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration.Delaunay;

public class Triangle
{
    public Triangle(Point point1, Point point2, Point point3)
    {
        // Compares references, since Point only overrides Equals; two objects with the same
        // coordinates pass here but fail on the zero divisor later.
        if (point1 == point2 || point1 == point3 || point2 == point3)
            throw new ArgumentException("Must be 3 distinct points");

        // Clockwise corners get their last two swapped: (0,0), (0,1), (1,0) gives -1 and becomes
        // (0,0), (1,0), (0,1).
        Vertices = IsCounterClockwise(point1, point2, point3) ? [point1, point2, point3] : [point1, point3, point2];
        foreach (var vertex in Vertices)
            vertex.AdjacentTriangles.Add(this);

        UpdateCircumcircle();
    }

    /// <summary>The corners, counter-clockwise.</summary>
    public Point[] Vertices { get; }

    public Point Circumcenter { get; private set; }

    public double RadiusSquared { get; private set; }

    /// <summary>The triangles next to this one.</summary>
    public HashSet<Triangle> TrianglesWithSharedEdge =>
        [.. Vertices.SelectMany(vertex => vertex.AdjacentTriangles).Where(other => other != this && SharesEdgeWith(other))];

    public static bool IsCounterClockwise(Point point1, Point point2, Point point3) =>
        (point2.X - point1.X) * (point3.Y - point1.Y) - (point3.X - point1.X) * (point2.Y - point1.Y) > 0f;

    // Computes the circle through the corners. The order of operations must not change, because the last bit can decide which triangles a
    // new point replaces.
    public void UpdateCircumcircle()
    {
        var p0 = Vertices[0];
        var p1 = Vertices[1];
        var p2 = Vertices[2];
        // Zero if the corners lie on one line, which has no circle. For (0,0), (2,0), (0,2) it is
        // -4, which gives the centre (1,1) and a squared radius of 2.
        var half = (p1.Y - p0.Y) * p2.X + (p0.X * (p2.Y - p1.Y) + p1.X * (p0.Y - p2.Y));
        var divisor = half + half;
        if (divisor == 0f)
            throw new DivideByZeroException();

        var s0 = SquaredLength(p0);
        var s1 = SquaredLength(p1);
        var s2 = SquaredLength(p2);
        var x = (s0 * (p2.Y - p1.Y) + s1 * (p0.Y - p2.Y) + (p1.Y - p0.Y) * s2) / divisor;
        var y = -(s0 * (p2.X - p1.X) + s1 * (p0.X - p2.X) + (p1.X - p0.X) * s2) / divisor;

        Circumcenter = new Point(x, y);
        RadiusSquared = VectorMath.DistanceSquared(x - p0.X, y - p0.Y);
    }

    /// <summary>Whether the point is inside the circle. Points on the circle aren't.</summary>
    public bool IsPointInsideCircumcircle(Point point) =>
        RadiusSquared > VectorMath.DistanceSquared(point.X - Circumcenter.X, point.Y - Circumcenter.Y);

    /// <summary>
    /// Contains uses Point.Equals, so corners match by place within the tolerance. The triangle
    /// itself gives 3 and doesn't count.
    /// </summary>
    public bool SharesEdgeWith(Triangle triangle) => Vertices.Count(vertex => triangle.Vertices.Contains(vertex)) == 2;

    private static float SquaredLength(Point point) => VectorMath.DistanceSquared(point.X, point.Y);
}
