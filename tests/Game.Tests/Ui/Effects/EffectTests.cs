/*
 * Checks widget effects by what they paint: a test builds a picture from XML, has the canvas
 * painted into a bitmap and compares single pixels with colours worked out beforehand. Draw does
 * both steps, while ColorAt only paints, so a test can change an effect between two looks. On the
 * disc, a gradient at height 90 is (90 + 100) / 200 = 0.95 of the way up, so red is 0.95 * 255 =
 * 242, or F2.
 */
using SkiaSharp;

namespace Pallmere.Game.Tests;

public sealed class EffectTests : WidgetStage
{
    // The picture is a white disc with a diameter of 200 units in the middle of a black window. Points are relative to its middle, and y
    // points up.
    [Theory]
    [InlineData("component='UiGradientSimple'", 0, 90, 0xF2000D)]
    [InlineData("component='UiGradientSimple' Direction='Horizontal'", -90, 0, 0x0D00F2)]
    [InlineData("component='UiPositionOffset UiGradientSimple' Offset='200 0 0'", 250, 0, 0x800080)]
    [InlineData("component='UiPositionOffset' Offset='200 0 0'", 0, 0, 0x000000)]
    [InlineData("component='UiUvModifier' Max='0.5 1'", 95, 90, 0xFFFFFF)]
    [InlineData("component='UiUvModifier' Max='0.5 1'", -60, 80, 0x000000)]
    [InlineData("component='UiVertexBending' Radius='200' AngleScale='0.01 0.01'", 150, -70, 0xFFFFFF)]
    [InlineData("component='UiVertexBending UiTessellator' Radius='200' AngleScale='0.01 0.01'", 0, 0, 0xFFFFFF)]
    [InlineData("radial='0.25'", 40, 40, 0xFFFFFF)]
    [InlineData("radial='0.25'", -40, 40, 0x000000)]
    public void An_effect_changes_what_is_drawn(string effect, int x, int y, uint expected) =>
        Assert.InRange(Vector4.Distance(Color.FromRgb(expected), Draw($"<Image icon='disc' size='200' {effect} />", x, y)), 0, 0.03f);

    [Theory]
    [InlineData("grey='true'")]
    [InlineData("component='UiImageMaterialSwitcher'")]
    public void A_grey_picture_keeps_its_light_and_loses_its_colour(string how)
    {
        var color = Draw($"<Icon icon='heart' size='200' {how} />", 0, 0);
        Assert.InRange(color.R, 0.3f, 0.9f);
        Assert.Equal(color.R, color.B, 0.01f);
    }

    /// <summary>
    /// 4 by 2 tiles make 8 frames, so half of the run is frame 4, the first of the second row.
    /// </summary>
    [Fact]
    public void A_particle_runs_through_its_sheet_like_a_page() =>
        Assert.Equal(new Rect(0, 0, 0.25f, 0.5f), new GameUiParticleSystem { TilesAcross = 4, TilesDown = 2 }.FrameAt(0.5f));

    [Fact]
    public void A_switched_gradient_is_drawn_anew_and_stays_level_beyond_its_keys()
    {
        var effect = Make<UiGradientSwitchable>("<Image icon='disc' size='200' component='UiGradientSwitchable' />");
        var red = new Color(1, 0, 0);
        var blue = new Color(0, 0, 1);
        // Height -80 is 0.1 of the way up, below the key at 0.25, and 80 is 0.9, above the key at
        // 0.75. Both must show the colour of the nearest key.
        effect.Gradients = [new((0, Color.White)), new((0.25f, red), (0.75f, blue))];
        effect.GradientIdx = 0;
        Assert.Equal(Color.White, ColorAt(0, 80));

        effect.GradientIdx = 1;

        Assert.Equal((red, blue), (ColorAt(0, -80), ColorAt(0, 80)));
        Assert.Equal(0.5f, ColorAt(0, 0).R, 0.03f);
    }

    private Color Draw(string xml, int x, int y)
    {
        Make<Image>(xml);
        return ColorAt(x, y);
    }

    /// <summary>
    /// Bitmap rows count downwards, hence the minus: height 90 is read from row 160.
    /// </summary>
    private static Color ColorAt(int x, int y)
    {
        using var surface = SKSurface.Create(new SKImageInfo(1000, 500));
        surface.Canvas.Clear(SKColors.Black);
        CanvasFrame.Draw(surface.Canvas, 500);
        using var pixels = surface.PeekPixels();
        return Color.FromRgb((uint)pixels.GetPixelColor(500 + x, 250 - y));
    }
}
