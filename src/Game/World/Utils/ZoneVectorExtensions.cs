/*
 * Builds a Vector3 from a zone vector, keeping the axis order.
 */
namespace Pallmere.Game.World;

public static class ZoneVectorExtensions
{
    public static Vector3 ToVector3(this ZoneVector3 vector) => new(vector.X, vector.Y, vector.Z);
}
