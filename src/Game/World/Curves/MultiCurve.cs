namespace Pallmere.Game.World;

/// <summary>Several curves in a row. Each covers a share of the coordinates that matches its length.</summary>
public readonly struct MultiCurve : ICurve3D
{
    private readonly ICurve3D[] _curves;
    private readonly float _totalLength;
    private readonly List<float> _coords;

    public MultiCurve(params IEnumerable<ICurve3D> curves)
    {
        _curves = [.. curves];
        _totalLength = 0;
        foreach (var curve in _curves)
            _totalLength += curve.Length();
        _coords = new List<float>(_curves.Length);
        var passed = 0f;
        foreach (var curve in _curves)
            _coords.Add((passed += curve.Length()) / _totalLength);
    }

    public Vector3 Point(float coord)
    {
        var (local, index) = ConvertCoord(coord);
        return _curves[index].Point(local);
    }

    public Vector3 Tangent(float coord)
    {
        var (local, index) = ConvertCoord(coord);
        return _curves[index].Tangent(local);
    }

    public float Length() => _totalLength;

    public ICurve3D OffsetCurve(float offset, Vector3 up) => new MultiCurve(_curves.Select(curve => curve.OffsetCurve(offset, up)));

    /// <summary>
    /// Converts a coordinate into one of the curves and the coordinate on it. Coordinates beyond the end throw an exception.
    /// </summary>
    private (float Local, int Index) ConvertCoord(float coord)
    {
        var index = 0;
        while (coord > _coords[index])
            index++;
        var start = index >= 1 ? _coords[index - 1] : 0;
        var local = (coord - start) / (_coords[index] - start);
        // The coordinate isn't a number if the curve has no length, for example on a walk to the position where the character already is.
        return (float.IsNaN(local) ? 0 : local, index);
    }
}
