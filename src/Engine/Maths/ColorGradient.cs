namespace Pallmere.Engine.Maths;

/// <summary>A gradient through colours at rising positions. Beyond its ends, the last colour continues.</summary>
public sealed class ColorGradient(params (float Place, Color Color)[] keys)
{
    public Color At(float place)
    {
        var next = Array.FindIndex(keys, key => key.Place > place);
        if (next <= 0)
            return keys[next == 0 ? 0 : ^1].Color;
        var from = keys[next - 1];
        var to = keys[next];
        return Color.Lerp(from.Color, to.Color, (place - from.Place) / (to.Place - from.Place));
    }
}
