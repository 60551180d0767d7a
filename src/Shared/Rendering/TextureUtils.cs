namespace Shared.Utils;

public static class TextureUtils
{
    /// <summary>Returns a copy with four bytes for each pixel, whatever the source's format is.</summary>
    public static Texture GetReadableTexture(Texture texture)
    {
        using var target = new RenderTarget(texture.Width, texture.Height);
        ScreenPass.Draw(target, new Material("Copy"), texture);
        return RenderTextureUtils.ToTextureGPU(target, texture.Name);
    }

    /// <summary>Copies as much of the target as the texture can hold.</summary>
    public static void ReadFromRenderTexture(Texture texture, RenderTarget renderTexture) => renderTexture.CopyColorTo(texture);

    public static void DestroySprite(Sprite? sprite) => sprite?.Dispose();

    public static Sprite? ToSprite(Texture? sourceTexture)
    {
        if (sourceTexture == null)
            return null;
        var pixels = new byte[sourceTexture.Width * sourceTexture.Height * sourceTexture.BytesPerPixel];
        sourceTexture.Read(pixels);
        return RenderTextureUtils.ToSprite(pixels, sourceTexture.Width, sourceTexture.Height, sourceTexture.Name);
    }

    /// <summary>Changes the size, which deletes the contents.</summary>
    public static void Resize(Texture texture, int width, int height)
    {
        if (texture.Width != width || texture.Height != height)
            texture.Resize(width, height);
    }
}
