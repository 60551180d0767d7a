namespace Pallmere.Engine.Canvas.Typography;

/// <summary>A shaped character, or a picture in its place. Sizes are those of the unshrunk text.</summary>
internal struct Glyph
{
    public Font Font;
    public ushort Id;
    public float Size;
    public float Advance;
    public Vector2 Offset;
    public Color? Color;
    public Sprite? Icon;
    /// <summary>The place of its letter in the text, as players count letters.</summary>
    public int Letter;
    public char Character;
    /// <summary>On the baseline, from the upper left corner of the text's rectangle.</summary>
    public Vector2 Place;

    public readonly bool IsBlank => Character is ' ' or '\u00a0' or '\n';

    /// <summary>A line may end after it.</summary>
    public readonly bool EndsWord => Character is ' ' or '-' or '\u2013' or '/' || Icon != null;
}

internal readonly record struct Line(int First, int End, float Width);
