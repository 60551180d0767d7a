namespace Pallmere.Engine.Animations;

/// <summary>A clip, and when it is the one to play.</summary>
public sealed class AnimatorState
{
    public required string Name { get; init; }

    /// <summary>For code that asks what kind of state plays.</summary>
    public string Tag { get; init; } = "";

    public AnimationClip Clip { get; init; } = new();

    /// <summary>They add to the clip.</summary>
    public IReadOnlyList<ClipBlend> Blends { get; init; } = [];

    public IReadOnlyList<StateBehaviour> Behaviours { get; init; } = [];

    /// <summary>All must hold.</summary>
    public AnimatorCondition[] Conditions { get; init; } = [];

    /// <summary>Plays the state once whenever this trigger is set. Empty for a state that stays.</summary>
    public string Trigger { get; init; } = "";

    /// <summary>Seconds from wherever the last state left things into this one's clip.</summary>
    public float Fade { get; init; }

    public Ease FadeEase { get; init; } = Eases.InOutSine;

    /// <summary>Others wait until the running round of the clip has ended, unless "ForceInstantChange" is set.</summary>
    public bool PlaysOut { get; init; }
}

/// <summary>What a parameter has to be. True counts as 1.</summary>
public readonly record struct AnimatorCondition(int Parameter, float Value)
{
    public AnimatorCondition(string parameter, float value) : this(Animator.HashOf(parameter), value) { }
}
