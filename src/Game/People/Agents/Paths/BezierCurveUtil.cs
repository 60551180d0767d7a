namespace Pallmere.Game.People;

/// <summary>Rounds the corners of a path. All results are appended to the given lists.</summary>
public static class BezierCurveUtil
{
    private const float CollinearBelow = 1e-6f;

    /// <summary>
    /// Calculates the rounded path. Points up to the start index aren't changed. The resolution is the share of a segment between two
    /// samples.
    /// </summary>
    public static void CalculateCurvedWayPoints(
        List<Vector3> result, int startIndex, float resolution, float maxControlPointLength, IReadOnlyList<Vector3> existingPath,
        Vector3 agentDirection, List<Vector3>? resultOriginalTangent = null, List<Vector3>? resultOriginalInnerVectors = null,
        List<Vector3>? resultInnerVectors = null)
    {
        var tangents = resultOriginalTangent ?? new List<Vector3>(existingPath.Count);
        CalculateTangents(tangents, resultOriginalInnerVectors, existingPath, agentDirection);
        result.AddRange(existingPath.Take(startIndex + 1));
        for (var i = startIndex; i < existingPath.Count - 1; i++)
        {
            var from = existingPath[i];
            var to = existingPath[i + 1];
            var length = Math.Min(Vector3.Distance(from, to) / 2, maxControlPointLength);
            CalculateCurvedWayPoints(result, false, resolution, from, from + tangents[i] * length, to - tangents[i + 1] * length, to);
        }

        CalculateTangents(null, resultInnerVectors, result, agentDirection);
    }

    public static void CalculateCurvedWayPoints(
        List<Vector3> result, bool addStartPoint, float resolution, Vector3 startPoint, Vector3 startControlPoint, Vector3 endControlPoint,
        Vector3 endPoint)
    {
        for (var k = addStartPoint ? 0 : 1; k <= (int)(1 / resolution); k++)
            result.Add(DeCasteljausAlgorithm(k * resolution, startPoint, startControlPoint, endControlPoint, endPoint));
    }

    public static Vector3 DeCasteljausAlgorithm(
        float alpha, Vector3 startPoint, Vector3 startControlPoint, Vector3 endControlPoint, Vector3 endPoint)
    {
        var middle = Mix(startControlPoint, endControlPoint);
        return Mix(Mix(Mix(startPoint, startControlPoint), middle), Mix(middle, Mix(endControlPoint, endPoint)));

        Vector3 Mix(Vector3 from, Vector3 to) => Vector3.Lerp(from, to, alpha);
    }

    /// <summary>
    /// Calculates the direction of the path at each point, and a vector that points to the inside of the bend. The vector is longer for a
    /// sharper bend.
    /// </summary>
    public static void CalculateTangents(
        List<Vector3>? resultTangents, List<Vector3>? resultInnerVectors, IReadOnlyList<Vector3> pathPoints, Vector3 agentDirection)
    {
        for (var i = 0; i < pathPoints.Count; i++)
        {
            var tangent = i == 0 ? agentDirection : (pathPoints[i] - pathPoints[i - 1]).Normalized();
            var inner = Vector3.Zero;
            if (i > 0 && i < pathPoints.Count - 1)
            {
                var onwards = pathPoints[i + 1] - pathPoints[i];
                inner = onwards.Normalized() - tangent;
                tangent = Vector3.Cross(inner, Vector3.Cross(onwards, inner)).Normalized();
            }

            resultTangents?.Add(tangent);
            resultInnerVectors?.Add(inner);
        }
    }

    public static void CalculateCurveRadius(List<float> result, IReadOnlyList<Vector3> pathPoints, float maxRadius)
    {
        result.Add(maxRadius);
        for (var i = 1; i < pathPoints.Count - 1; i++)
            result.Add(Math.Min(maxRadius, CalculateCircleRadius(pathPoints[i - 1], pathPoints[i], pathPoints[i + 1])));
        result.Add(maxRadius);
    }

    /// <summary>Returns the radius of the circle through three points, seen from above.</summary>
    public static float CalculateCircleRadius(Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var a = (p1 - p2) with { Y = 0 };
        var b = (p2 - p3) with { Y = 0 };
        var twiceTheArea = Math.Abs(a.X * b.Z - a.Z * b.X);
        return twiceTheArea > CollinearBelow ? a.Length() * b.Length() * (a + b).Length() / (2 * twiceTheArea) : float.MaxValue;
    }

    /// <summary>
    /// Calculates the highest speed at each point. The definition takes a share of the largest radius. A path begins at full speed and ends
    /// with a stop.
    /// </summary>
    public static void CalculateMaxSpeed(
        List<float> result, Func<float, float> speedDefinition, float maxRadius, IReadOnlyList<Vector3> pathPoints,
        IReadOnlyList<float> curveRadius)
    {
        result.Add(speedDefinition(1));
        for (var i = 1; i < pathPoints.Count - 1; i++)
            result.Add(speedDefinition(curveRadius[i] / maxRadius));
        result.Add(speedDefinition(0));
    }

    public static float CalculateLength(IReadOnlyList<Vector3> pathPoints)
    {
        var length = 0f;
        for (var i = 1; i < pathPoints.Count; i++)
            length += Vector3.Distance(pathPoints[i - 1], pathPoints[i]);
        return length;
    }
}
