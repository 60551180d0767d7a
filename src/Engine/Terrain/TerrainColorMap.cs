namespace Pallmere.Engine.Terrain;

/// <summary>Covers a whole piece of land with shade and haze.</summary>
/// <param name="size">The map's width and height in pixels.</param>
public sealed class TerrainColorMap(int size)
{
    private const byte Unchanged = 128;

    public int Size => size;

    /// <summary>The pixels, row by row. A brightness of 128 leaves the ground as it is.</summary>
    public (byte Brightness, byte Fog)[] Pixels { get; } = [.. Enumerable.Repeat((Unchanged, (byte)0), size * size)];

    public Color Haze { get; set; } = Color.White;

    /// <param name="place">The place on the land, from 0 to 1 in each direction.</param>
    internal Vector4 Tint(Vector4 ground, Vector2 place)
    {
        place = Vector2.Min(place * size, new Vector2(size - 1.001f));
        var first = (int)place.X + (int)place.Y * size;
        var across = place.X % 1;
        var along = place.Y % 1;
        var mixed = Vector2.Lerp(
            Vector2.Lerp(At(first), At(first + 1), across), Vector2.Lerp(At(first + size), At(first + size + 1), across), along);
        return Vector4.Lerp(ground * mixed.X / Unchanged, Haze, mixed.Y / 255) with { W = ground.W };
    }

    private Vector2 At(int index) => new(Pixels[index].Brightness, Pixels[index].Fog);
}
