namespace Pallmere.Game.World;

/// <summary>A curve whose coordinates run from 0 at its start to 1 at its end.</summary>
public interface ICurve<T>
{
    T Point(float coord);
    T Tangent(float coord);
    float Length();
}
