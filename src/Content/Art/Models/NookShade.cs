using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Pallmere.Content.Art;

/// <summary>
/// Calculates how much of the sky is visible from the corners of a face. It looks in many directions when the model is created. Only
/// triangles near the face are checked, and several of them at the same time.
/// </summary>
internal sealed class NookShade
{
    private const int Looks = 24;

    private static readonly int Width = Vector<float>.Count;
    private static readonly int BlockLength = 9 * Width;

    private static readonly Vector3[] Directions = NewDirections();

    private readonly (Vector3 Corner, Vector3 First, Vector3 Second, Vector3 Middle, float Radius)[] _triangles;
    private readonly float _reach;
    private readonly bool _isOnGround;

    public NookShade(IReadOnlyList<Sculptor.Face> faces, bool isOnGround)
    {
        var points = new List<Vector3>();
        foreach (var face in faces)
        {
            for (var i = 2; i < face.Corners.Length; i++)
                points.AddRange(face.Corners[0], face.Corners[i - 1], face.Corners[i]);
        }

        _isOnGround = isOnGround;
        _reach = Math.Clamp(Bounds.Around(CollectionsMarshal.AsSpan(points)).Size.Length() * 0.28f, 0.15f, 0.9f);
        _triangles = [.. points.Chunk(3).Select(static corners =>
        {
            var middle = (corners[0] + corners[1] + corners[2]) / 3;
            return (corners[0], corners[1] - corners[0], corners[2] - corners[0], middle,
                corners.Max(corner => Vector3.Distance(corner, middle)));
        })];
    }

    /// <summary>
    /// Returns a value for each corner, from 1 in the open to nearly 0 in a narrow gap. Near obstacles darken a corner more than distant
    /// ones.
    /// </summary>
    public float[] OpennessOf(Vector3[] corners, Vector3 normal)
    {
        var middle = corners.Aggregate(Vector3.Zero, static (sum, corner) => sum + corner) / corners.Length;
        var values = ArrayPool<float>.Shared.Rent(LengthOf(_triangles.Length));
        var near = Near(middle, corners.Max(corner => Vector3.Distance(corner, middle)) + _reach, normal, values);
        var openness = new float[corners.Length];
        // The position is moved slightly inwards, because the neighbouring faces at the edge would otherwise cover everything.
        for (var i = 0; i < corners.Length; i++)
            openness[i] = OpennessAt(Vector3.Lerp(corners[i], middle, 0.08f) + normal * 0.004f, normal, near);
        ArrayPool<float>.Shared.Return(values);
        return openness;
    }

    private float OpennessAt(Vector3 origin, Vector3 normal, ReadOnlySpan<float> near)
    {
        var blocked = 0f;
        foreach (var look in Directions)
        {
            // Adding the normal concentrates the directions where most light comes from.
            var direction = Vector3.Normalize(look + normal * 1.02f);
            var distance = Math.Min(Nearest(origin, direction, near), ToGround(origin, direction));
            if (distance < _reach)
                blocked += 1 - distance / _reach;
        }

        return Math.Clamp(1 - 1.25f * blocked / Looks, 0, 1);
    }

    /// <summary>
    /// Returns the triangles that can be visible from the face, in blocks that are checked at the same time. A block contains the first
    /// value of each triangle, then the second value of each, and so on up to the ninth.
    /// </summary>
    private ReadOnlySpan<float> Near(Vector3 middle, float reach, Vector3 normal, Span<float> values)
    {
        var count = 0;
        foreach (ref readonly var triangle in _triangles.AsSpan())
        {
            var way = triangle.Middle - middle;
            if (way.LengthSquared() >= (reach + triangle.Radius) * (reach + triangle.Radius)
                || Vector3.Dot(way, normal) + triangle.Radius <= 0.002f)
            {
                continue;
            }

            var (number, place) = Math.DivRem(count++, Width);
            var block = values.Slice(number * BlockLength, BlockLength);
            if (place == 0)
                block.Clear();
            for (var axis = 0; axis < 3; axis++)
            {
                block[axis * Width + place] = triangle.Corner[axis];
                block[(3 + axis) * Width + place] = triangle.First[axis];
                block[(6 + axis) * Width + place] = triangle.Second[axis];
            }
        }

        return values[..LengthOf(count)];
    }

    private static int LengthOf(int triangles) => (triangles + Width - 1) / Width * BlockLength;

    private static Vector3[] NewDirections()
    {
        // A spiral with the golden angle distributes points evenly over a sphere.
        var directions = new Vector3[Looks];
        for (var i = 0; i < Looks; i++)
        {
            var y = 1 - (i + 0.5f) * 2 / Looks;
            var (sin, cos) = MathF.SinCos(i * 2.3999632f);
            directions[i] = new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + new Vector3(0, y, 0);
        }

        return directions;
    }

    /// <summary>Returns the distance to the ground. It is increased, because the ground reflects some of the light.</summary>
    private float ToGround(Vector3 origin, Vector3 direction) =>
        _isOnGround && direction.Y < -0.01f ? Math.Max(0, origin.Y) / -direction.Y + _reach * 0.35f : float.PositiveInfinity;

    // Most of the time for creating a model is spent here, and too early for the runtime to optimise the method by itself.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float Nearest(Vector3 origin, Vector3 direction, ReadOnlySpan<float> near)
    {
        var ox = new Vector<float>(origin.X);
        var oy = new Vector<float>(origin.Y);
        var oz = new Vector<float>(origin.Z);
        var dx = new Vector<float>(direction.X);
        var dy = new Vector<float>(direction.Y);
        var dz = new Vector<float>(direction.Z);
        var nearest = new Vector<float>(float.PositiveInfinity);
        for (var blocks = MemoryMarshal.Cast<float, Vector<float>>(near); !blocks.IsEmpty; blocks = blocks[9..])
        {
            var ax = blocks[0];
            var ay = blocks[1];
            var az = blocks[2];
            var bx = blocks[3];
            var by = blocks[4];
            var bz = blocks[5];
            var cx = blocks[6];
            var cy = blocks[7];
            var cz = blocks[8];
            var px = dy * cz - dz * cy;
            var py = dz * cx - dx * cz;
            var pz = dx * cy - dy * cx;
            var scale = Vector<float>.One / (bx * px + by * py + bz * pz);
            var tx = ox - ax;
            var ty = oy - ay;
            var tz = oz - az;
            var u = (tx * px + ty * py + tz * pz) * scale;
            var qx = ty * bz - tz * by;
            var qy = tz * bx - tx * bz;
            var qz = tx * by - ty * bx;
            var v = (dx * qx + dy * qy + dz * qz) * scale;
            var distance = (cx * qx + cy * qy + cz * qz) * scale;
            // For a flat triangle these values aren't numbers. All comparisons with them are false, so the triangle is ignored.
            var isHit = Vector.GreaterThanOrEqual(u, Vector<float>.Zero) & Vector.GreaterThanOrEqual(v, Vector<float>.Zero)
                & Vector.LessThanOrEqual(u + v, Vector<float>.One) & Vector.GreaterThan(distance, Vector<float>.Zero);
            nearest = Vector.ConditionalSelect(isHit & Vector.LessThan(distance, nearest), distance, nearest);
        }

        var least = float.PositiveInfinity;
        for (var i = 0; i < Vector<float>.Count; i++)
            least = Math.Min(least, nearest[i]);
        return least;
    }
}
