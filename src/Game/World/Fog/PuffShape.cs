namespace Pallmere.Game.World;

/// <summary>
/// The shape of a puff of fog: a soft disc that faces the camera and has the size that a flattened ball would have from there.
/// </summary>
/// <param name="Reach">The radius, as a share of the side of the square that the puff covers.</param>
/// <param name="Flatness">The ball's height, as a share of its width.</param>
/// <param name="Sinking">How far the ball is below its position, as a share of its radius.</param>
public readonly record struct PuffShape(float Reach, float Flatness, float Sinking)
{
    /// <summary>The world units by which every puff is wider than its square, so that small puffs leave no gaps.</summary>
    public const float Margin = 0.25f;

    /// <summary>Where the disc begins to fade, and how wide its soft edge is, both as squared shares of its radius.</summary>
    private const float FadesFrom = 0.8f, SoftEdge = 0.7f;

    /// <summary>Returns how much of a point the puff hides, from 0 to 1.</summary>
    /// <param name="side">The side of the square that the puff covers, in world units.</param>
    /// <param name="toEye">The direction from the point to the camera, with a length of 1.</param>
    public float HidingOf(Vector3 point, Vector3 puff, float side, Vector3 toEye)
    {
        var radius = Reach * side + Margin;
        var middle = puff - VectorMaths.Up * (Sinking * radius);
        var away = point - middle;
        if (away.LengthSquared() > 16 * radius * radius)
            return 0;
        // The lower half of the disc is drawn in front of the ground, which would otherwise cut it off.
        var ahead = Vector3.Dot(away, toEye);
        if (ahead > 0 && away.Y > 0)
            return 0;
        var right = Vector3.Normalize(new Vector3(-toEye.Z, 0, toEye.X));
        var height = new Vector2(toEye.Y, Flatness * new Vector2(toEye.X, toEye.Z).Length()).Length();
        var across = Vector3.Dot(away, right);
        var up = Vector3.Dot(away, Vector3.Cross(right, toEye)) / height;
        var inside = Math.Clamp((FadesFrom - (across * across + up * up) / (radius * radius)) / SoftEdge, 0, 1);
        return inside * inside * (3 - 2 * inside);
    }
}
