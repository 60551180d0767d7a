namespace Pallmere.Game.World;

public static class CurveExtensions
{
    /// <summary>Returns the direction that points sideways from the curve.</summary>
    public static Vector3 Normal<T>(T curve, float coord, Vector3 up) where T : ICurve3D =>
        Vector3.Cross(curve.Tangent(coord), up).Normalized();

    public static Vector3 Offset<T>(T curve, float coord, Vector3 up, float offset) where T : ICurve3D =>
        curve.Point(coord) + Normal(curve, coord, up) * offset;

    /// <summary>Returns the length of the curve if it is divided into the given number of straight segments.</summary>
    public static float ApproximateLength<T>(T curve, int segmentCount) where T : ICurve3D
    {
        var length = 0f;
        for (var i = 1; i <= segmentCount; i++)
            length += Vector3.Distance(curve.Point(i / (float)segmentCount), curve.Point((i - 1) / (float)segmentCount));
        return length;
    }
}
