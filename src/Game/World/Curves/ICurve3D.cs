namespace Pallmere.Game.World;

public interface ICurve3D : ICurve<Vector3>
{
    /// <summary>Returns the same curve moved sideways. The up vector defines which direction is sideways.</summary>
    ICurve3D OffsetCurve(float offset, Vector3 up);
}
