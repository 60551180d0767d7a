namespace Pallmere.Content.Art;

/// <summary>
/// Creates low-poly models from simple solids. The colour is set first, and then the shape is added: <code>new
/// Sculptor().Paint(Palette.Bark).Post(default, 0.2f, 0.1f, 2, 6).Paint(Palette.Leaf).Blob(new(0, 2.6f, 0), new(1)).Build()</code> Every
/// face gets a slightly different brightness, and corners in narrow gaps are darker.
/// </summary>
public sealed partial class Sculptor
{
    private readonly List<Face> _faces = [];
    private readonly Stack<Matrix4x4> _places = new([Matrix4x4.Identity]);
    private Color _lower = Color.White;
    private Color _upper = Color.White;
    private float _glow;
    private float _sway;
    private bool _isTwoSided;
    private bool _isLawn;
    private Dye _dye;
    private int _solids;
    private int _solid;

    internal readonly record struct Face(
        Vector3[] Corners, Color[] Colors, float Glow, float Sway, bool IsTwoSided, bool IsLawn, int Solid, Dye Dye);

    public Sculptor Paint(Color color) => Paint(color, color);

    /// <summary>Sets the colours for the lower and the upper end of the following shapes.</summary>
    public Sculptor Paint(Color lower, Color upper)
    {
        _lower = lower;
        _upper = upper;
        _dye = Dye.None;
        return this;
    }

    /// <summary>Uses a colour that the material provides, darkened by the shade. With it the same shirt can have many colours.</summary>
    public Sculptor Paint(Dye dye, float shade = 1) => Paint(dye, new Color(shade, shade, shade));

    /// <inheritdoc cref="Paint(Dye, float)"/>
    public Sculptor Paint(Dye dye, Color shade)
    {
        _lower = shade;
        _upper = shade;
        _dye = dye;
        return this;
    }

    /// <summary>Sets how much light the following shapes emit, from 0 to 1.</summary>
    public Sculptor Glow(float amount)
    {
        _glow = amount;
        return this;
    }

    /// <summary>Sets how far the wind moves the following shapes for each unit of height.</summary>
    public Sculptor Sway(float amount)
    {
        _sway = amount;
        return this;
    }

    /// <summary>Sets whether the following shapes consist of single surfaces without a back, such as leaves and cloth.</summary>
    public Sculptor Thin(bool isThin = true)
    {
        _isTwoSided = isThin;
        return this;
    }

    /// <summary>Lights the following shapes like the ground, so that grass and petals blend into a meadow.</summary>
    public Sculptor Lawn()
    {
        _isLawn = true;
        return this;
    }

    /// <summary>Adds shapes whose positions are relative to the given place.</summary>
    public Sculptor At(Vector3 position, Vector3 degrees, Vector3 scale, Action<Sculptor> shape)
    {
        var place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Rotation.Euler(degrees));
        place.Translation = position;
        _places.Push(place * _places.Peek());
        shape(this);
        _places.Pop();
        return this;
    }

    public Sculptor At(Vector3 position, Vector3 degrees, Action<Sculptor> shape) => At(position, degrees, Vector3.One, shape);

    public Sculptor At(Vector3 position, Action<Sculptor> shape) => At(position, default, Vector3.One, shape);

    /// <summary>Adds a flat face. Its corners are given clockwise, seen from the front.</summary>
    public Sculptor Polygon(params ReadOnlySpan<Vector3> corners) => Add(corners.ToArray());

    /// <summary>Adds a box around its centre. The top can be smaller than the bottom, and bevelled edges make it look softer.</summary>
    public Sculptor Box(Vector3 center, Vector3 size, float bevel = 0, float top = 1)
    {
        var half = size / 2;
        var inner = size / 2 - new Vector3(bevel);
        var rings = bevel > 0
            ? new[] { (-half.Y, inner), (-inner.Y, half), (inner.Y, half), (half.Y, inner) }
            : [(-half.Y, half), (half.Y, half)];
        var loops = rings.Select(
            ring => Loop(center + new Vector3(0, ring.Item1, 0), ring.Item2, float.Lerp(1, top, ring.Item1 / size.Y + 0.5f), bevel))
            .ToList();
        return Skin(loops);
    }

    /// <summary>Adds a round solid that stands on its base, such as a post, a cone, a barrel or a tower.</summary>
    public Sculptor Turned(Vector3 foot, int sides, params ReadOnlySpan<(float Height, float Radius)> profile)
    {
        var loops = new List<Vector3[]>();
        foreach (var (height, radius) in profile)
            loops.Add(Circle(foot + new Vector3(0, height, 0), Math.Max(radius, 0), sides));
        return Skin(loops);
    }

    public Sculptor Post(Vector3 foot, float lowerRadius, float upperRadius, float height, int sides = 8) =>
        Turned(foot, sides, (0, lowerRadius), (height, upperRadius));

    /// <summary>Adds a straight piece between two points, such as a beam, a wire or a limb.</summary>
    public Sculptor Beam(Vector3 from, Vector3 to, float fromRadius, float toRadius, int sides = 6)
    {
        var place = Rotation.FromTo(VectorMaths.Up, to - from);
        var length = Vector3.Distance(from, to);
        var loops = new List<Vector3[]> { Circle(default, fromRadius, sides), Circle(new Vector3(0, length, 0), toRadius, sides) };
        foreach (var loop in loops)
        {
            for (var i = 0; i < loop.Length; i++)
                loop[i] = from + place.Rotate(loop[i]);
        }

        return Skin(loops);
    }

    /// <summary>Adds a plank between two points. Its width is at a right angle to the given up direction.</summary>
    public Sculptor Plank(Vector3 from, Vector3 to, float width, float thickness, Vector3 up)
    {
        var turn = Rotation.Look(to - from, up);
        return At((from + to) / 2, turn.ToEuler(), s => s.Box(default, new Vector3(width, thickness, Vector3.Distance(from, to))));
    }

    /// <summary>Adds an irregular lump for foliage, rock, wool or bread. The seed determines its shape.</summary>
    public Sculptor Blob(Vector3 center, Vector3 radii, float roughness = 0.12f, int seed = 1, int detail = 1)
    {
        _solid = ++_solids;
        foreach (var (a, b, c) in Sphere.Triangles(detail))
            Add([Bulge(a), Bulge(b), Bulge(c)], center.Y - radii.Y, center.Y + radii.Y);
        _solid = 0;
        return this;

        Vector3 Bulge(Vector3 way)
        {
            // Each pair of axes has its own noise, because a single one would leave visible creases.
            var p = way * 1.9f;
            var shift = seed * 7.3f;
            var bulge = Noise.Perlin(p.X + shift, p.Y) + Noise.Perlin(p.Y + shift, p.Z + 5) + Noise.Perlin(p.Z + shift, p.X + 9) - 1.5f;
            return center + way * radii * (1 + bulge * 3 * roughness);
        }
    }

    /// <summary>
    /// Adds a shape to random faces above the height that face outwards, for example fruit to a tree. The y axis of the shape points away
    /// from the face.
    /// </summary>
    public Sculptor Stud(int count, float aboveHeight, int seed, Action<Sculptor> shape)
    {
        var random = new Random(seed);
        var places = _faces.Where(static face => face.Sway > 0)
            .Select(static face => face.Corners)
            .Select(static corners => (Middle: (corners[0] + corners[1] + corners[2]) / 3, Up: SculptorMesh.NormalOf(corners)))
            .Where(place => place.Middle.Y > aboveHeight && place.Up.Y > -0.35f).ToList();
        // The inner faces of overlapping lumps are nearer to the trunk, so the faces are sorted by this distance.
        places.Sort(static (left, right) => FromTrunk(right.Middle).CompareTo(FromTrunk(left.Middle)));
        places.RemoveRange(places.Count / 2, places.Count - places.Count / 2);
        for (var i = 0; i < count; i++)
        {
            var (middle, up) = random.Pick(places);
            At(middle, Rotation.FromTo(VectorMaths.Up, up).ToEuler(), shape);
        }

        return this;

        static float FromTrunk(Vector3 place) => place.X * place.X + place.Z * place.Z;
    }

    /// <summary>Connects rings with the same number of corners, from the bottom to the top, and closes both ends.</summary>
    public Sculptor Skin(IReadOnlyList<Vector3[]> loops)
    {
        var (low, high) = Span(loops);
        _solid = ++_solids;
        for (var i = 0; i < loops.Count - 1; i++)
        {
            var lower = loops[i];
            var upper = loops[i + 1];
            for (var j = 0; j < lower.Length; j++)
            {
                var next = (j + 1) % lower.Length;
                Add(WithoutDoubles(lower[j], lower[next], upper[next], upper[j]), low, high);
            }
        }

        Add(WithoutDoubles([.. loops[0].Reverse()]), low, high);
        Add(WithoutDoubles(loops[^1]), low, high);
        _solid = 0;
        return this;
    }

    public Mesh Build(bool isOnGround = true) => SculptorMesh.Build(_faces, isOnGround);

    /// <summary>Returns a ring whose corners are clockwise seen from above, like those of all rings here.</summary>
    private static Vector3[] Loop(Vector3 center, Vector3 half, float scale, float bevel)
    {
        var x = half.X * scale;
        var z = half.Z * scale;
        if (bevel <= 0)
        {
            return [center + new Vector3(-x, 0, -z), center + new Vector3(-x, 0, z), center + new Vector3(x, 0, z),
                center + new Vector3(x, 0, -z)];
        }

        var b = bevel * scale;
        return
        [
            center + new Vector3(-x, 0, -z + b), center + new Vector3(-x, 0, z - b), center + new Vector3(-x + b, 0, z),
            center + new Vector3(x - b, 0, z),
            center + new Vector3(x, 0, z - b), center + new Vector3(x, 0, -z + b), center + new Vector3(x - b, 0, -z),
            center + new Vector3(-x + b, 0, -z),
        ];
    }

    private static Vector3[] Circle(Vector3 center, float radius, int sides)
    {
        var loop = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / sides);
            loop[i] = center + new Vector3(sin, 0, cos) * radius;
        }

        return loop;
    }

    private static (float Low, float High) Span(IReadOnlyList<Vector3[]> loops)
    {
        var heights = loops.SelectMany(static loop => loop.Select(static point => point.Y));
        return (heights.Min(), heights.Max());
    }

    private static Vector3[] WithoutDoubles(params Vector3[] corners)
    {
        var kept = new List<Vector3>(corners.Length);
        foreach (var corner in corners)
        {
            if (kept.Count == 0 || Vector3.DistanceSquared(kept[^1], corner) > 1e-8f)
                kept.Add(corner);
        }

        while (kept.Count > 1 && Vector3.DistanceSquared(kept[^1], kept[0]) <= 1e-8f)
            kept.RemoveAt(kept.Count - 1);
        return [.. kept];
    }

    private Sculptor Add(Vector3[] corners)
    {
        var heights = corners.Select(static corner => corner.Y);
        return Add(corners, heights.Min(), heights.Max());
    }

    private Sculptor Add(Vector3[] corners, float low, float high)
    {
        if (corners.Length < 3)
            return this;
        var colors = new Color[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            colors[i] = Color.Lerp(_lower, _upper, high > low ? (corners[i].Y - low) / (high - low) : 1);
            corners[i] = Vector3.Transform(corners[i], _places.Peek());
        }

        // A scale that mirrors the shape would turn its faces inside out.
        if (_places.Peek().GetDeterminant() < 0)
        {
            Array.Reverse(corners);
            Array.Reverse(colors);
        }

        _faces.Add(new Face(corners, colors, _glow, _sway, _isTwoSided, _isLawn, _solid, _dye));
        return this;
    }
}
