using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// A small program (in Skia's shading language) that decides the colour of each point of an image, with named values that can
/// be changed at any time. Points run from (0, 0) above left to (1, 1); the image's own picture is the shader "picture".
/// </summary>
public sealed class ImageMaterial(string program)
{
    private const string OwnPicture = "picture";

    private readonly SKRuntimeShaderBuilder _builder = SKRuntimeEffect.BuildShader(program);
    private readonly Dictionary<string, float[]> _values = [];
    private readonly Dictionary<string, Sprite?> _pictures = [];
    private SKShader? _shader;
    private (Sprite? Picture, int Width, int Height) _madeFor;

    /// <summary>Removes all colours, for things that are locked or not yet known.</summary>
    public static ImageMaterial Grey { get; } = new("""
        uniform shader picture;
        half4 main(float2 point) {
            half4 color = picture.eval(point);
            return half4(half3(dot(color.rgb, half3(0.3, 0.59, 0.11))), color.a);
        }
        """);

    /// <summary>Returns another material with the same program and values, for an image that changes them for itself.</summary>
    public ImageMaterial Copy()
    {
        var copy = new ImageMaterial(program);
        foreach (var (name, value) in _values)
            copy.Set(name, value);
        foreach (var (name, picture) in _pictures)
            copy.Set(name, picture);
        return copy;
    }

    public void Set(string name, float value) => Set(name, [value]);

    public void Set(string name, Color value) => Set(name, [value.R, value.G, value.B, value.A]);

    public void Set(string name, Vector4 value) => Set(name, [value.X, value.Y, value.Z, value.W]);

    public void Set(string name, Sprite? picture)
    {
        _pictures[name] = picture;
        Drop();
    }

    public float GetFloat(string name) => _values.TryGetValue(name, out var value) ? value[0] : 0;

    internal void Draw(Painter painter, Sprite? picture, Rect area, Color color)
    {
        var width = (int)MathF.Ceiling(area.Width * painter.Scale);
        var height = (int)MathF.Ceiling(area.Height * painter.Scale);
        if (_shader == null || _madeFor != (picture, width, height))
            Make(picture, width, height);
        var state = painter.Save();
        var canvas = painter.Canvas;
        canvas.Translate(area.X, area.Y);
        canvas.Scale(area.Width, area.Height);
        var paint = painter.Tint(color);
        paint.Shader = _shader;
        canvas.DrawRect(0, 0, 1, 1, paint);
        paint.Shader = null;
        painter.Restore(state);
    }

    private void Set(string name, float[] value)
    {
        if (!_builder.Uniforms.Contains(name))
            throw new ArgumentException($"The material's program has no value \"{name}\".", nameof(name));
        _values[name] = value;
        Drop();
    }

    private void Drop()
    {
        _shader?.Dispose();
        _shader = null;
    }

    private void Make(Sprite? picture, int width, int height)
    {
        Drop();
        _madeFor = (picture, width, height);
        foreach (var (name, value) in _values)
            _builder.Uniforms[name] = value;
        // The builder doesn't keep its pictures alive; only the finished shader does.
        var children = new List<SKShader>();
        foreach (var name in _builder.Children.Names)
        {
            children.Add(ToShader(name == OwnPicture ? picture : _pictures.GetValueOrDefault(name), width, height));
            _builder.Children[name] = children[^1];
        }

        _shader = _builder.Build();
        children.ForEach(static child => child.Dispose());
    }

    private static SKShader ToShader(Sprite? picture, int width, int height) => picture == null
        ? SKShader.CreateColor(SKColors.Transparent)
        : picture.At(width, height).Image.ToShader(
            SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateScale(1f / width, 1f / height));
}
