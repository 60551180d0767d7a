/*
 * Combines and cuts texel rectangles, whose right and far edges are exclusive.
 */
namespace Pallmere.Game.World;

/// <summary>A rectangle of whole texels.</summary>
public readonly record struct TexelArea(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>
    /// Empty areas are skipped, or the default area of a cancelled task would stretch the result to
    /// texel 0, 0.
    /// </summary>
    public TexelArea Union(TexelArea other) => IsEmpty ? other : other.IsEmpty ? this : Between(
        Math.Min(X, other.X), Math.Min(Y, other.Y), Math.Max(X + Width, other.X + other.Width),
        Math.Max(Y + Height, other.Y + other.Height));

    public TexelArea Intersect(TexelArea other) => Between(
        Math.Max(X, other.X), Math.Max(Y, other.Y), Math.Min(X + Width, other.X + other.Width),
        Math.Min(Y + Height, other.Y + other.Height));

    /// <summary>
    /// Areas that only touch, such as 0 to 4 and 4 to 8, give default.
    /// </summary>
    private static TexelArea Between(int left, int near, int right, int far) =>
        right > left && far > near ? new TexelArea(left, near, right - left, far - near) : default;
}
