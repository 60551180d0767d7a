namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration.Delaunay;

/// <summary>
/// Connects the centres of a stage's circles by triangles, adding one point after the other (Bowyer-Watson). It begins with the frame of
/// the map, so no outer triangle has to be removed at the end. The order of the triangles decides between equal paths later.
/// </summary>
public static class DelaunayTriangulator
{
    private static readonly ObjectPool<Dictionary<Edge, int>> EdgeCounterMapCachePool = new(() => []);
    private static readonly ObjectPool<HashSet<Triangle>> TriangleSetPool = new(() => []);

    /// <summary>Creates the corners and the side midpoints of a rectangle, and six triangles that cover it.</summary>
    public static void GenerateRectPoints(
        float minX, float minY, float maxX, float maxY, out List<Point> resultPoints, out List<Triangle> resultTriangles)
    {
        var midX = (minX + maxX) * 0.5f;
        var midY = (minY + maxY) * 0.5f;
        List<Point> p =
        [
            new(minX, minY), new(minX, maxY), new(maxX, maxY), new(maxX, minY),
            new(minX, midY), new(midX, maxY), new(maxX, midY), new(midX, minY),
        ];

        resultPoints = p;
        resultTriangles =
        [
            new(p[0], p[4], p[7]), new(p[4], p[1], p[5]), new(p[4], p[5], p[7]),
            new(p[5], p[2], p[6]), new(p[7], p[6], p[3]), new(p[7], p[5], p[6]),
        ];
    }

    public static HashSet<Triangle> BowyerWatson(List<Point> points, List<Triangle> borderTriangles)
    {
        HashSet<Triangle> triangulation = [.. borderTriangles];
        using var lease = TriangleSetPool.Use(out var badTriangles);

        foreach (var point in points)
        {
            badTriangles.Clear();
            FindBadTriangles(point, triangulation, badTriangles);
            var polygon = FindHoleBoundaries(badTriangles, point);

            foreach (var triangle in badTriangles)
            {
                foreach (var vertex in triangle.Vertices)
                    vertex.AdjacentTriangles.Remove(triangle);

                triangulation.Remove(triangle);
            }

            foreach (var edge in polygon)
                triangulation.Add(new Triangle(point, edge.Point1, edge.Point2));
        }

        return triangulation;
    }

    public static void FindBadTriangles(Point point, HashSet<Triangle> triangles, HashSet<Triangle> result)
    {
        foreach (var triangle in triangles)
        {
            if (triangle.IsPointInsideCircumcircle(point))
                result.Add(triangle);
        }
    }

    /// <summary>Returns the edges that belong to only one of the triangles.</summary>
    public static List<Edge> FindHoleBoundaries(HashSet<Triangle> badTriangles, Point excludePoint)
    {
        using var lease = EdgeCounterMapCachePool.Use(out var edgeCounts);
        edgeCounts.Clear();

        foreach (var triangle in badTriangles)
        {
            var corners = triangle.Vertices;
            IncreaseEdgeCounter(new Edge(corners[0], corners[1]), edgeCounts);
            IncreaseEdgeCounter(new Edge(corners[1], corners[2]), edgeCounts);
            IncreaseEdgeCounter(new Edge(corners[2], corners[0]), edgeCounts);
        }

        return
        [
            .. from counted in edgeCounts
               where counted.Value == 1 && counted.Key.Point1 != excludePoint && counted.Key.Point2 != excludePoint
               select counted.Key,
        ];
    }

    public static void IncreaseEdgeCounter(Edge edge, Dictionary<Edge, int> edgeCounterMapCache) =>
        edgeCounterMapCache[edge] = edgeCounterMapCache.GetValueOrDefault(edge) + 1;
}
