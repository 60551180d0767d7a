/*
 * Puts one tiny picture through the render texture and texture helpers and compares the bytes that
 * come out. The script runs inside a 64 by 64 game host, draws the picture into a render target,
 * and collects each copy through Add. The comparisons follow after the host has ended, using the
 * arrays the script filled.
 */
using Shared.Utils;
using SkiaSharp;

namespace Pallmere.Shared.Tests.Rendering;

public sealed class TextureCopyTests
{
    /// <summary>
    /// RGBA bytes, lower row first: a red pixel, then a blue one above it.
    /// </summary>
    private static readonly byte[] RedBelowBlue = [255, 0, 0, 255, 0, 0, 255, 255];

    [Fact]
    public void Every_copy_shows_the_picture_the_right_way_up()
    {
        var copies = new Dictionary<string, byte[]>();
        var sprite = new SKColor[2];
        var corner = new byte[4];
        Assert.Equal(0, Robot.Play(() => GameHost.Run("Copies", static () => { }, 64, 64), Script));
        Assert.All(copies, static copy => Assert.True(RedBelowBlue.AsSpan().SequenceEqual(copy.Value), copy.Key));
        // A bitmap lists its pixels from the top row, so blue comes first here, the reverse of the
        // texture bytes.
        Assert.Equal([new SKColor(0, 0, 255), new SKColor(255, 0, 0)], sprite);
        Assert.Equal(RedBelowBlue[..4], corner);

        IEnumerator Script(Robot robot)
        {
            using var texture = new Texture(1, 2, isSmooth: false);
            texture.Write(RedBelowBlue);
            using var source = new RenderTarget(1, 2);
            ScreenPass.Draw(source, new Material("Copy"), texture);
            Add("target", RenderTextureUtils.ToTexture(RenderTextureUtils.Copy(source)));
            Add("texture", RenderTextureUtils.ToTexture(source));
            Add("on the card", RenderTextureUtils.ToTextureGPU(source));
            Add("readable", TextureUtils.GetReadableTexture(texture));
            // One pixel holds only four bytes, and they must be the lower row's red.
            using var small = new Texture(1, 1);
            TextureUtils.ReadFromRenderTexture(small, source);
            small.Read(corner);
            var later = RenderTextureUtils.ToTextureAsync(source);
            yield return robot.Until(() => later.IsCompleted);
            Add("later", later.Result!);
            using var picture = SKBitmap.FromImage(RenderTextureUtils.ToSprite(source)!.At(1, 2).Image);
            sprite = picture.Pixels;
        }

        // Reads all 1 x 2 x 4 = 8 bytes, then disposes the copy, so each copy is used up here.
        void Add(string name, Texture copy)
        {
            copies[name] = new byte[8];
            copy.Read(copies[name]);
            copy.Dispose();
        }
    }
}
