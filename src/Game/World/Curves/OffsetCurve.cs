/*
 * Shifts each point of the source by Offset along the normal that its tangent and Up span, so a
 * negative offset lands on the opposite side.
 */
namespace Pallmere.Game.World;

/// <summary>A curve that runs parallel to another one.</summary>
public readonly struct OffsetCurve(ICurve3D source, float offset, Vector3 up) : ICurve3D
{
    public const int ComputeLengthSegmentCount = 100;

    public ICurve3D Source { get; } = source;

    public float Offset { get; } = offset;

    public Vector3 Up { get; } = up;

    public Vector3 Point(float coord) => CurveExtensions.Offset(Source, coord, Up, Offset);

    public Vector3 Tangent(float coord) => Source.Tangent(coord);

    /// <summary>
    /// Adds up 100 straight chords, so the result for a bend is slightly too short.
    /// </summary>
    public float Length() => CurveExtensions.ApproximateLength(this, ComputeLengthSegmentCount);

    ICurve3D ICurve3D.OffsetCurve(float offset, Vector3 up) => new OffsetCurve(this, offset, up);
}
