/*
 * Converts the engine's colours to Skia's, multiplying alpha by an optional opacity.
 */
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

internal static class SkiaColors
{
    public static SKColorF ToSkia(this Color color, float opacity = 1) => new(color.R, color.G, color.B, color.A * opacity);

    /// <summary>
    /// The caller disposes the shader; beyond top and bottom the end colours continue.
    /// </summary>
    public static SKShader ToShader(this ColorRun colors, float top, float bottom, float opacity = 1) => SKShader.CreateLinearGradient(
        new SKPoint(0, top), new SKPoint(0, bottom), [colors.Top.ToSkia(opacity), colors.Bottom.ToSkia(opacity)], null, null, SKShaderTileMode.Clamp);
}
