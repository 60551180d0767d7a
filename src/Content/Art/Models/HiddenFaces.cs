namespace Pallmere.Content.Art;

/// <summary>Finds the faces that nobody can see: those inside another solid of the model, and those that look straight down.</summary>
internal sealed class HiddenFaces
{
    // Looking from just before a face, what stands on a solid loses its underside, but no face that lies level with another's.
    private const float Ahead = 0.003f;

    private readonly List<(int Solid, Bounds Bounds, Plane[] Planes)> _solids;
    private readonly bool _isOnGround;

    public HiddenFaces(IReadOnlyList<Sculptor.Face> faces, bool isOnGround)
    {
        _isOnGround = isOnGround;
        _solids = [.. faces.Where(static face => face.Solid > 0).GroupBy(static face => face.Solid).Select(static solid =>
            (solid.Key, Bounds.Around([.. solid.SelectMany(static face => face.Corners)]), solid.SelectMany(PlanesOf).ToArray()))];
    }

    public bool Contain(Sculptor.Face face)
    {
        if (face.IsTwoSided)
            return false;
        var normal = SculptorMesh.NormalOf(face.Corners);
        // No camera looks up at what stands on the ground.
        if (_isOnGround && face.Solid > 0 && normal.Y < -0.99f)
            return true;
        // All in the same solid: a wall whose corners end in posts is no secret.
        foreach (var (solid, bounds, planes) in _solids)
        {
            if (solid != face.Solid && AreInside(bounds, planes, face.Corners, normal * Ahead))
                return true;
        }

        return false;
    }

    private static bool AreInside(Bounds bounds, Plane[] planes, Vector3[] corners, Vector3 offset)
    {
        foreach (var corner in corners)
        {
            if (!bounds.Contains(corner + offset) || !IsBehind(planes, corner + offset))
                return false;
        }

        return true;
    }

    /// <summary>What lies behind all faces of a solid is inside it, however dented it is.</summary>
    private static bool IsBehind(Plane[] planes, Vector3 point)
    {
        foreach (var plane in planes)
        {
            if (Plane.DotCoordinate(plane, point) > 0.0005f)
                return false;
        }

        return true;
    }

    private static IEnumerable<Plane> PlanesOf(Sculptor.Face face)
    {
        for (var i = 2; i < face.Corners.Length; i++)
        {
            var normal = SculptorMesh.NormalOf([face.Corners[0], face.Corners[i - 1], face.Corners[i]]);
            yield return new Plane(normal, -Vector3.Dot(normal, face.Corners[0]));
        }
    }
}
