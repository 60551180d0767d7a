namespace Pallmere.Engine.Animations;

/// <summary>
/// Sits on a state. Every round of the state's clip ends with an exit call, so nobody waits for ever: a loop is then entered again, any
/// other clip holds its last pose. Leaving the state is an exit too.
/// </summary>
public abstract class StateBehaviour
{
    public virtual void OnStateEnter(Animator animator) { }

    public virtual void OnStateExit(Animator animator) { }
}

/// <summary>A looping clip over whatever state plays, for the bones that it names: arms that carry while the legs walk.</summary>
public sealed class AnimatorLayer
{
    public required AnimationClip Clip { get; init; }

    public float Weight { get; set; }
}
