using System.Runtime.InteropServices;
using Pallmere.Engine.Rendering;

namespace Pallmere.Pipeline;

/// <summary>A pixel as it is stored in a texture.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255);

/// <summary>Creates pictures of a stage's grids for designers, with one pixel for each cell.</summary>
[Spare]
public static class PreviewTextureGeneration
{
    public static readonly ShaderProperty MainTexture = "_MainTex";

    private static readonly Color32 Black = new(0, 0, 0);
    private static readonly Color32 Red = new(255, 0, 0);
    private static readonly Color32 Magenta = new(255, 0, 255);

    public static Color32[] CreateCellGridTexture(byte[] cellGrid, int textureWidth, int textureHeight) =>
        Array.ConvertAll(cellGrid[..(textureWidth * textureHeight)], cell => cell switch
        {
            0 => Black,
            1 => new Color32(50, 50, 50),
            2 => new Color32(200, 200, 200),
            3 or 4 => new Color32(255, 255, 255),
            _ => Magenta,
        });

    /// <param name="unveilGroupGrid">The group of each cell. Groups are numbered from 1.</param>
    /// <param name="seed">The seed for the colours of the groups.</param>
    public static Color32[] CreateUnveilGroupTexture(int[] unveilGroupGrid, int textureWidth, int textureHeight, int seed)
    {
        var cells = unveilGroupGrid[..(textureWidth * textureHeight)];
        var random = new Random(seed);
        var colors = new Color32[cells.Append(0).Max()];
        foreach (ref var color in colors.AsSpan())
            color = new Color32((byte)random.Next(50, 200), (byte)random.Next(50, 256), (byte)random.Next(50, 256));
        return Array.ConvertAll(cells, group => group switch
        {
            >= 1 => colors[group - 1],
            -1 => Red,
            -2 => Magenta,
            _ => Black,
        });
    }

    /// <summary>Writes the pixels. A texture of another size is replaced in the material.</summary>
    public static void UpdateTexture(Texture? texture, Material material, Color32[] pixels, int textureWidth, int textureHeight)
    {
        if (texture is null || (texture.Width, texture.Height) != (textureWidth, textureHeight))
        {
            texture?.Dispose();
            texture = new Texture(textureWidth, textureHeight, isSmooth: false);
        }

        material.Values.Set(MainTexture, texture);
        texture.Write(MemoryMarshal.AsBytes(pixels.AsSpan()));
    }
}
