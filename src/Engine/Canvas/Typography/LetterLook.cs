namespace Pallmere.Engine.Canvas.Typography;

/// <summary>How a single letter differs from the rest of its text.</summary>
public readonly record struct LetterLook()
{
    public Vector2 Offset { get; init; }

    public float Scale { get; init; } = 1;

    public Color? Color { get; init; }

    public float Alpha { get; init; } = 1;
}
