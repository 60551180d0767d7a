namespace Pallmere.Engine.Animations;

/// <summary>
/// Code that belongs to a state. It is told of an exit at the end of each round of the state's clip and when the state is left, so code
/// that waits for the exit never waits for ever. A loop then enters the state again; any other clip holds its last pose.
/// </summary>
public abstract class StateBehaviour
{
    public virtual void OnStateEnter(Animator animator) { }

    public virtual void OnStateExit(Animator animator) { }
}

/// <summary>
/// A looping clip that plays over the current state, for the bones that it names: for example, arms that carry while the legs walk.
/// </summary>
public sealed class AnimatorLayer
{
    public required AnimationClip Clip { get; init; }

    public float Weight { get; set; }
}
