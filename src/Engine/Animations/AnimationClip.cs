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

/// <summary>One value of one object over the seconds of a clip.</summary>
/// <param name="Target">The name of an object below the animator; empty for the animator's own.</param>
/// <param name="Value">The value that moves.</param>
/// <param name="Curve">The value over time.</param>
public sealed record ClipTrack(string Target, AnimatedValue Value, KeyCurve Curve);

/// <summary>A moment of a clip that code waits for. Components on the animator's object are told of it.</summary>
public sealed record AnimationEvent(float Time, string Text, object? Object = null);

public interface IAnimationListener
{
    void OnAnimationEvent(AnimationEvent moment);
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
