namespace Pallmere.Content.World;

/// <summary>
/// Creates the bright lines that waves produce on the ground below shallow water. The picture can be repeated without visible edges.
/// </summary>
internal static class LightNet
{
    private const int Size = 256;
    private const int Cells = 7;

    public static Texture NewTexture()
    {
        var pixels = new byte[Size * Size];
        Parallel.For(0, Size, row =>
        {
            for (var column = 0; column < Size; column++)
                pixels[row * Size + column] = (byte)(255 * LightAt(new Vector2(column, row) * Cells / Size));
        });
        var texture = new Texture(Size, Size, TextureFormat.R8, repeats: true) { Name = nameof(LightNet) };
        texture.Write(pixels);
        return texture;
    }

    /// <summary>Returns the brightness at a position. The lines are where two of the random points are equally near.</summary>
    private static float LightAt(Vector2 place)
    {
        var nearest = float.PositiveInfinity;
        var second = float.PositiveInfinity;
        var column = (int)place.X;
        var row = (int)place.Y;
        for (var i = 0; i < 9; i++)
        {
            var x = column + i % 3 - 1;
            var y = row + i / 3 - 1;
            var hash = Noise.Hash((x + Cells) % Cells, (y + Cells) % Cells);
            var distance = Vector2.Distance(place, new Vector2(x + hash % 256 / 256f, y + hash / 256 % 256 / 256f));
            second = Math.Clamp(distance, nearest, second);
            nearest = Math.Min(distance, nearest);
        }

        return MathF.Pow(Math.Clamp(1 - (second - nearest) * 2.2f, 0, 1), 3);
    }
}
