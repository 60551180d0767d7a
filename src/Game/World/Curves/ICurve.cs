namespace Pallmere.Game.World;

/// <summary>A curve whose coordinates run from 0 at its start to 1 at its end.</summary>
public interface ICurve<T>
{
    T Point(float coord);
    T Tangent(float coord);
    float Length();
}

public interface ICurve3D : ICurve<Vector3>
{
    /// <summary>Returns the same curve moved sideways. The up vector defines which direction is sideways.</summary>
    ICurve3D OffsetCurve(float offset, Vector3 up);
}
