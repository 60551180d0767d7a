namespace Pallmere.Engine.Animations;

/// <summary>What a clip can move. All of it counts from how the object rests: 0 for places and turns, 1 for sizes and opacity.</summary>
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
/// <param name="Value">What moves.</param>
/// <param name="Curve">How.</param>
public sealed record ClipTrack(string Target, AnimatedValue Value, KeyCurve Curve);

/// <summary>A moment of a clip that code waits for. Components beside the animator hear of it.</summary>
public sealed record AnimationEvent(float Time, string Text, object? Object = null);

public interface IAnimationListener
{
    void OnAnimationEvent(AnimationEvent moment);
}

/// <summary>A movement. It belongs to no object: any animator can play it.</summary>
public sealed class AnimationClip
{
    public string Name { get; init; } = "";

    /// <summary>Seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    public IReadOnlyList<ClipTrack> Tracks { get; init; } = [];

    /// <summary>For bodies: a function that sets their bones.</summary>
    public Movement? Movement { get; init; }

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<AnimationEvent> Events { get; init; } = [];
}
