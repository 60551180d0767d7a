namespace Pallmere.Engine.Canvas.Typography;

/// <summary>A shaped character, or an icon in its place. Sizes are those before the text shrinks.</summary>
internal struct Glyph
{
    public Font Font;
    public ushort Id;
    public float Size;
    public float Advance;
    public Vector2 Offset;
    public Color? Color;
    public Sprite? Icon;
    /// <summary>The index of its letter in the text, as players count letters.</summary>
    public int Letter;
    public char Character;
    /// <summary>See <see cref="ReadingOrder"/>.</summary>
    public byte Level;
    /// <summary>The place on the baseline, from the upper left corner of the text's rectangle.</summary>
    public Vector2 Place;

    public readonly bool IsBlank => Character is ' ' or '\u00a0' or '\n';

    /// <summary>Whether a line may break after this glyph. Chinese and Japanese have no blanks between words, nor have emoji.</summary>
    public readonly bool EndsWord =>
        Character is ' ' or '-' or '\u2013' or '/' or (>= '\u2e80' and <= '\u9fff') || char.IsSurrogate(Character) || Icon != null;

    /// <summary>Whether this is a sign that no line begins with.</summary>
    public readonly bool ClosesWord => Character is '\u3001' or '\u3002' or '\u300d' or '\u30fc' or '\uff01' or '\uff0c' or '\uff1f';
}

internal readonly record struct Line(int First, int End, float Width);
