namespace Pallmere.Engine.Animations;

/// <summary>A clip, and the conditions under which it plays.</summary>
public sealed class AnimatorState
{
    public required string Name { get; init; }

    /// <summary>A label by which code asks what kind of state plays.</summary>
    public string Tag { get; init; } = "";

    public AnimationClip Clip { get; init; } = new();

    /// <summary>Clips that are mixed into the state's own clip.</summary>
    public IReadOnlyList<ClipBlend> Blends { get; init; } = [];

    public IReadOnlyList<StateBehaviour> Behaviours { get; init; } = [];

    /// <summary>The state plays only while all of these hold.</summary>
    public AnimatorCondition[] Conditions { get; init; } = [];

    /// <summary>A trigger that plays the state once. States that stay have none.</summary>
    public string Trigger { get; init; } = "";

    /// <summary>Seconds in which the pose of the last state fades into this one's clip.</summary>
    public float Fade { get; init; }

    public Ease FadeEase { get; init; } = Eases.InOutSine;

    /// <summary>
    /// Whether the next state waits until the clip's running round has ended. Setting "ForceInstantChange" skips the wait.
    /// </summary>
    public bool PlaysOut { get; init; }
}
