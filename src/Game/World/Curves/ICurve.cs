namespace Pallmere.Game.World;

/// <summary>A way through space. Coordinates run from 0 at its start to 1 at its end.</summary>
public interface ICurve<T>
{
    T Point(float coord);
    T Tangent(float coord);
    float Length();
}

public interface ICurve3D : ICurve<Vector3>
{
    /// <summary>The same way, moved sideways; up says where "sideways" is.</summary>
    ICurve3D OffsetCurve(float offset, Vector3 up);
}
