/*
 * Stores a box as its middle and half its size, and works out the lowest and highest corners from
 * these when asked. Joining goes the other way: corners are combined, and FromMinMax turns them
 * back into middle and half size. Both ray tests share Cross, which narrows the ray axis by axis,
 * and they differ in what they demand of the range it returns.
 */
namespace Pallmere.Engine.Maths;

/// <summary>A box whose edges run along the axes.</summary>
public struct Bounds(Vector3 center, Vector3 size)
{
    public Vector3 Center = center;
    public Vector3 Extents = size / 2;

    public Vector3 Size
    {
        readonly get => Extents * 2;
        set => Extents = value / 2;
    }

    public readonly Vector3 Min => Center - Extents;

    public readonly Vector3 Max => Center + Extents;

    /// <summary>
    /// The corners aren't sorted. If min exceeds max on an axis, the extent there is negative and
    /// Contains fails for every point.
    /// </summary>
    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        // Without points, the result is a box of size zero at the origin, and a later Include
        // would stretch from there.
        if (points.IsEmpty)
            return default;
        var min = points[0];
        var max = points[0];
        foreach (var point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }

        return FromMinMax(min, max);
    }

    public readonly bool Contains(Vector3 point)
    {
        var distance = Vector3.Abs(point - Center);
        return distance.X <= Extents.X && distance.Y <= Extents.Y && distance.Z <= Extents.Z;
    }

    public readonly Bounds Include(Vector3 point) => FromMinMax(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public readonly Bounds Include(Bounds other) => FromMinMax(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public readonly Vector3 ClosestPoint(Vector3 point) => Vector3.Clamp(point, Min, Max);

    /// <summary>Whether a ray of this length touches the box or begins in it.</summary>
    public readonly bool IsReachedBy(Ray ray, float length) =>
        Cross(ray.Origin, ray.Direction, out var near, out var far, out _) && far >= 0 && near <= length;

    /// <summary>
    /// Finds where a ray from outside enters the box, as a multiple of the direction's length, and the normal of that side.
    /// </summary>
    public readonly bool Enter(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal) =>
        Cross(origin, direction, out distance, out _, out normal) && distance >= 0;

    /// <summary>
    /// Narrows the stretch of the ray that lies between the sides of each axis. From 0 at speed 2,
    /// sides at 1 and 3 give 0.5 to 1.5. The stretch may begin below 0, behind the origin, so
    /// callers check that themselves.
    /// </summary>
    private readonly bool Cross(Vector3 origin, Vector3 direction, out float near, out float far, out Vector3 normal)
    {
        near = float.NegativeInfinity;
        far = float.PositiveInfinity;
        normal = default;
        for (var axis = 0; axis < 3; axis++)
        {
            var start = origin[axis];
            var speed = direction[axis];
            var low = Min[axis];
            var high = Max[axis];
            // A ray parallel to these sides can't be divided by its speed: it stays between them
            // all along or misses the box.
            if (speed == 0)
            {
                if (start < low || start > high)
                    return false;
                continue;
            }

            var toLow = (low - start) / speed;
            var toHigh = (high - start) / speed;
            var (enter, leave) = speed > 0 ? (toLow, toHigh) : (toHigh, toLow);
            // The side crossed last is where the ray gets in. On a tie, the earlier axis keeps the
            // normal.
            if (enter > near)
            {
                near = enter;
                normal = default;
                normal[axis] = -MathF.Sign(speed);
            }

            far = Math.Min(far, leave);
        }

        return near <= far;
    }

    /// <summary>The smallest box around this one after a transformation.</summary>
    public readonly Bounds Transform(in Matrix4x4 matrix)
    {
        // Each matrix row is the image of one axis, and the absolute values add up its reach. A
        // quarter turn about y makes half sizes (1, 2, 3) into (3, 2, 1).
        var x = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * Extents.X;
        var y = Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * Extents.Y;
        var z = Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * Extents.Z;
        return new Bounds { Center = Vector3.Transform(Center, matrix), Extents = x + y + z };
    }
}
