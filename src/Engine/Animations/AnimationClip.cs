namespace Pallmere.Engine.Animations;

/// <summary>
/// What a clip can move. Values are relative to how the object rests: places and turns begin at 0, sizes and opacity at 1.
/// </summary>
public enum AnimatedValue
{
    X,
    Y,
    Z,
    TurnX,
    TurnY,
    TurnZ,
    Scale,
    Alpha,
}

/// <summary>A movement. A clip belongs to no object, so any animator can play it.</summary>
public sealed class AnimationClip
{
    public string Name { get; init; } = "";

    /// <summary>The clip's length in seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    public IReadOnlyList<ClipTrack> Tracks { get; init; } = [];

    /// <summary>A function that sets the bones of a body. Clips of other objects have tracks instead.</summary>
    public Movement? Movement { get; init; }

    /// <summary>The clip's events, sorted by time.</summary>
    public IReadOnlyList<AnimationEvent> Events { get; init; } = [];
}
