namespace Pallmere.Content.Art;

/// <summary>Finds the faces that are never visible: those inside another solid of the model, and those that face straight down.</summary>
internal sealed class HiddenFaces
{
    // A face is hidden if the points this far in front of its corners are inside another solid. So the underside of a solid that stands on
    // another one is hidden, but a face that is level with another one isn't.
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
        // No camera looks up from below at an object on the ground.
        if (_isOnGround && face.Solid > 0 && normal.Y < -0.99f)
            return true;
        // A face is only hidden if all its corners are in the same solid. The corners of a wall can be inside posts although the wall is
        // visible.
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

    /// <summary>
    /// Returns whether a point is behind all faces of a solid. Such a point is always inside it, even if the solid has dents.
    /// </summary>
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
