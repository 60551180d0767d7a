/*
 * Runs straight from Start to End, with the same unit tangent at each coordinate.
 */
namespace Pallmere.Game.World;

public struct LineSegment3D(Vector3 start, Vector3 end) : ICurve3D
{
    public Vector3 Start = start;
    public Vector3 End = end;

    /// <summary>
    /// Coordinates outside 0 to 1 stop at the ends: 1.5 gives End.
    /// </summary>
    public readonly Vector3 Point(float coord) => Start + (End - Start) * Math.Clamp(coord, 0, 1);

    public readonly Vector3 Tangent(float coord) => (End - Start).Normalized();

    public readonly float Length() => Vector3.Distance(Start, End);

    public readonly ICurve3D OffsetCurve(float offset, Vector3 up)
    {
        var aside = CurveExtensions.Normal(this, 0, up) * offset;
        return new LineSegment3D(Start + aside, End + aside);
    }
}
