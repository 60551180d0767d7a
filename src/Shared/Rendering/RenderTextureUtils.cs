/*
 * Copies render targets into other targets, textures and sprites, either through a byte array in
 * main memory or directly on the graphics card. The methods that create a result also name it
 * through NameFor. The byte path uses four bytes for each pixel, and PixelsOf and ToSprite both
 * depend on that layout. Sprites also need their rows turned over, which ToSprite does.
 */
using SkiaSharp;

namespace Shared.Utils;

/// <summary>Copies pictures between render targets, textures and sprites.</summary>
public static class RenderTextureUtils
{
    public const string GeneratedTexturePrefix = "RUNTIME_GENERATED_";

    public static void Resize(RenderTarget renderTexture, int width, int height) => renderTexture.Resize(width, height);

    public static void Clear(RenderTarget renderTexture) => renderTexture.Clear(Color.Clear);

    /// <summary>
    /// Takes the variable by reference and sets it to null, so a second call does nothing and the
    /// caller can't go on using a disposed target.
    /// </summary>
    public static void SafeRelease(ref RenderTarget? renderTexture)
    {
        renderTexture?.Dispose();
        renderTexture = null;
    }

    /// <summary>
    /// The copy has the same size, samples, format and smoothing as the source. It is a new target
    /// that the caller has to release.
    /// </summary>
    public static RenderTarget Copy(RenderTarget sourceTexture, string? name = null)
    {
        var copy = new RenderTarget(
            sourceTexture.Width, sourceTexture.Height, sourceTexture.Samples, sourceTexture.Format, sourceTexture.IsSmooth)
        {
            Name = NameFor(sourceTexture, name),
        };
        sourceTexture.CopyTo(copy);
        return copy;
    }

    /// <summary>
    /// Writes the source's rectangle at the texture's origin, so the texture must be at least as
    /// large as the source.
    /// </summary>
    public static void CopyToTexture(RenderTarget sourceTexture, Texture destTexture) =>
        destTexture.Write(PixelsOf(sourceTexture), 0, 0, sourceTexture.Width, sourceTexture.Height);

    /// <summary>Copies the pixels, or logs a line and returns null if they can't be copied.</summary>
    public static async Task<Texture?> CopyToTextureAsync(RenderTarget? sourceTexture, Texture? destTexture)
    {
        if (sourceTexture == null || destTexture == null)
        {
            Log.Error("Source texture or dest texture is null.");
            return null;
        }

        // The write below has no rectangle and fills the whole texture, so the sizes must be
        // equal.
        if (sourceTexture.Width != destTexture.Width || sourceTexture.Height != destTexture.Height)
        {
            Log.Error("Source and destination textures must have the same dimensions.");
            return null;
        }

        try
        {
            // The read-back is awaited, so the pixels arrive later and the caller isn't blocked.
            // Only a cancelled read gives null; other exceptions reach the caller.
            destTexture.Write(await sourceTexture.ReadLater());
            return destTexture;
        }
        catch (OperationCanceledException)
        {
            Log.Error("Async GPU readback failed.");
            return null;
        }
    }

    public static Texture ToTexture(RenderTarget sourceTexture, string? name = null)
    {
        var texture = new Texture(sourceTexture.Width, sourceTexture.Height) { Name = NameFor(sourceTexture, name) };
        CopyToTexture(sourceTexture, texture);
        return texture;
    }

    /// <summary>Copies like <see cref="ToTexture"/>, but on the graphics card.</summary>
    public static Texture ToTextureGPU(RenderTarget sourceTexture, string? name = null)
    {
        // Takes over the source's format, unlike ToTexture, because the pixels are copied without
        // passing through a byte array.
        var texture = new Texture(sourceTexture.Width, sourceTexture.Height, sourceTexture.Format) { Name = NameFor(sourceTexture, name) };
        sourceTexture.CopyColorTo(texture);
        return texture;
    }

    public static Task<Texture?> ToTextureAsync(RenderTarget sourceTexture, string? name = null) =>
        CopyToTextureAsync(sourceTexture, new Texture(sourceTexture.Width, sourceTexture.Height) { Name = NameFor(sourceTexture, name) });

    public static Sprite? ToSprite(RenderTarget? sourceTexture, string? name = null) => sourceTexture == null
        ? null
        : ToSprite(PixelsOf(sourceTexture), sourceTexture.Width, sourceTexture.Height, NameFor(sourceTexture, name));

    /// <summary>The rows are reversed, because textures begin with their lowest row and pictures with their highest.</summary>
    internal static Sprite ToSprite(byte[] pixels, int width, int height, string name)
    {
        // Expects rows of width times four bytes without padding. With a width of 2 and a height
        // of 3, row 0 (bytes 0 to 7) goes to bytes 16 to 23, and row 1 stays in place.
        var upright = new byte[pixels.Length];
        for (var row = 0; row < height; row++)
            pixels.AsSpan(row * width * 4, width * 4).CopyTo(upright.AsSpan((height - 1 - row) * width * 4));
        // The image gets its own copy of the bytes. They are declared as RGBA with colours already
        // multiplied by alpha.
        return new Sprite(name, SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), upright));
    }

    private static byte[] PixelsOf(RenderTarget source)
    {
        // A target of 256 by 128 needs 131072 bytes.
        var pixels = new byte[source.Width * source.Height * 4];
        source.Read(pixels);
        return pixels;
    }

    /// <summary>
    /// Only null gets the generated name. A copy of a copy gets the prefix twice.
    /// </summary>
    private static string NameFor(RenderTarget source, string? name) => name ?? GeneratedTexturePrefix + source.Name;
}
