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
